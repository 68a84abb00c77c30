import { OrderHandleCode } from '../../src/core/enums/orderEnums';
import { PlatformCodeEnum } from '../../src/core/enums/PlatformCodeEnum';
import { ResultCode } from '../../src/net/ResultCode';
import { Refusal } from '../requests';
import type { GameServer } from '../server';
import { findOffer } from './offers';

type Body = Record<string, unknown>;

/** The recharge services. Their answers hold a record as text. */
export function recharge(server: GameServer, path: string, body: Body) {
  try {
    const data = answer(server, path.split('/'), body);
    return { resultCode: ResultCode.OK, errorMsg: '', ...(data && { data: JSON.stringify(data) }) };
  } catch (error) {
    if (!(error instanceof Refusal)) throw error;
    return { resultCode: error.code, errorMsg: error.message };
  }
}

function answer(server: GameServer, [service, platform]: string[], body: Body): object | null {
  if (service === 'agent') throw new Refusal('暂不支持代付');
  const account = server.accounts.find(String(body.username));
  if (!account) throw new Refusal('请重新登录');
  if (service === 'create') {
    const isOwn = server.hostPlayers.find(account.username, body.openKey) && body.authCode === body.openKey;
    if (Number(platform) === PlatformCodeEnum.QQH5 && !isOwn) throw new Refusal('请重新登录');
    const offer = findOffer(Number(body.rechargeCode), server.rooms.tableOf(account)?.stakes);
    if (!offer) throw new Refusal('商品已下架');
    return server.orders.create(account, offer);
  }
  if (service === 'check') return server.orders.check(account, body.orderNo);
  const how = Object.values(OrderHandleCode).find((code) => code === body.handleMethod);
  if (service !== 'handle' || how === undefined) throw new Refusal('请求无效');
  server.orders.handle(account, how);
  return null;
}
