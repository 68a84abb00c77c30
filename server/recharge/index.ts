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
    const [name, platform] = rest.split('/');
    // An order on iOS carries no login code. So the name stands in, which counts only where `debugIds` lets it.
    const isIos = Number(platform) === PlatformCodeEnum.WECHAT_IOS;
    const data = answer(server, name, isIos ? { authCode: body.username, ...body } : body);
    return { resultCode: ResultCode.OK, errorMsg: '', ...(data && { data: JSON.stringify(data) }) };
  } catch (error) {
    if (!(error instanceof Refusal)) throw error;
    return { resultCode: error.code, errorMsg: error.message };
  }
}

function answer(server: GameServer, service: string, body: Body): object | null {
  if (service === 'agent') throw new Refusal('暂不支持代付');
  // The mini program that takes the money on iOS asks here for a merchant's signature, and this server is no merchant.
  if (service === 'ios') throw new Refusal('暂不支持iOS支付');
  const account = server.accounts.find(String(body.username));
  if (!account) throw new Refusal('请重新登录');
  if (service === 'create') {
    if (!isFromPlayer(server, body)) throw new Refusal('请重新登录');
    return server.orders.create(account, Number(body.rechargeCode));
  }
  if (service === 'check') return server.orders.check(account, body.orderNo);
  const how = Object.values(OrderHandleCode).find((code) => code === body.handleMethod);
  if (service !== 'handle' || how === undefined) throw new Refusal('请求无效');
  server.orders.handle(account, how);
  return null;
}

/**
 * Whatever platform the address names, an order carries what its player logs in with: the key of the host's page, or a
 * login code. The other services carry the name alone, and can neither spend nor lose anything.
 */
function isFromPlayer({ hostPlayers, settings }: GameServer, { username, authCode, openKey }: Body) {
  if (hostPlayers.find(username, openKey)) return authCode === openKey;
  return settings.debugIds === true && authCode === username;
}
