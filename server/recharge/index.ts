import { OrderHandleCode } from '../../src/core/enums/orderEnums';
import { PlatformCodeEnum } from '../../src/core/enums/PlatformCodeEnum';
import { ResultCode } from '../../src/net/ResultCode';
import type { Feature } from '../feature';
import { Refusal } from '../requests';
import type { GameServer } from '../server';
import type { Body, ServiceCall } from '../services';
import { diamondPacks } from './offers';

export const recharge: Feature = { services: { 'recharge/': service }, offers: () => diamondPacks };

/** The recharge services. Their answers hold a record as text. */
function service({ server, rest, body }: ServiceCall) {
  try {
    const data = answer(server, rest.split('/'), body);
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
    return server.orders.create(account, Number(body.rechargeCode));
  }
  if (service === 'check') return server.orders.check(account, body.orderNo);
  const how = Object.values(OrderHandleCode).find((code) => code === body.handleMethod);
  if (service !== 'handle' || how === undefined) throw new Refusal('请求无效');
  server.orders.handle(account, how);
  return null;
}
