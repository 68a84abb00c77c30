import { LoginCmdType } from '../src/net/LoginCmdType';
import { GateCmd, HallCmd, RoomCmd } from '../src/net/messages';
import { ServerType } from '../src/net/ServerType';
import { accountState } from './accountState';
import { userRecord } from './accounts';
import { takeOffExpired } from './backpack/wardrobe';
import type { Feature } from './feature';
import { tellLabels } from './labels';
import { addressOf } from './links';
import { answered, type Call, Refusal, type Requests } from './requests';
import { digestOf } from './secrets';

/** When the player last passed the gate. A time, as a server that is killed may lose the latest. */
const atGate = accountState('gate', () => ({ last: 0 }));

/** The three logins. They alone are asked on links on which nobody is logged in, so `call.account` is not read. */
const requests: Requests = {
  [LoginCmdType.GATE_LOGIN]: answered(
    LoginCmdType.GATE_LOGIN,
    GateCmd.GateLogin,
    GateCmd.GateLoginResult,
    ({ server, link }, { username, token }) => {
      const { settings, rooms } = server;
      const account = server.accounts.find(username);
      if (!account?.tokenDigests.includes(digestOf(token))) throw new Refusal('登录已失效，请重新登录');
      // Repeated on the same link, it is the same login: the client sends it again when an answer is late.
      if (link.account !== account) {
        account.gateLogins++;
        link.gateLogin = Math.max(server.clock.now(), atGate(account).last + 1);
        atGate(account).last = link.gateLogin;
        link.account = account;
        server.closeLinks(account, (other) => other.path !== '/gate');
      }
      const isSeated = rooms.seatOf(account) !== null;
      return {
        username,
        // A new one would lock out other pages of the player, and everybody when a copy of the accounts is put back.
        token,
        targetServerInfo: isSeated
          ? { type: ServerType.Room, url: addressOf('/room', link) }
          : { type: ServerType.Hall, url: addressOf('/hall', link) },
        needGreenVersion: settings.needGreenVersion ?? false,
        qOnline: settings.qOnline ?? false,
        serverTag: settings.serverTag ?? 'A',
        isNewUser: account.gateLogins === 1,
        createTime: account.createTime,
        ...tellLabels({ server, account }),
        testVersion: 1,
        isWorthUser: true,
        isInvalidShare: false,
      };
    },
  ),

  [LoginCmdType.HALL_LOGIN]: answered(
    LoginCmdType.HALL_LOGIN,
    HallCmd.HallLogin,
    HallCmd.HallLoginResult,
    (call, request) => {
      const account = enter(call, request);
      const { server } = call;
      const who = { server, account };
      call.link.hallDay = server.clock.today();
      // The client notes purchases in this record, so it is never left out.
      const extraData = HallCmd.HallLoginExtraData.create({
        newUserLuxuryGiftData: { canAbleAcqNewUserAwards: false },
        gameTrusteeshipWinLoseMessage: server.rooms.takeResult(account),
        ...server.merged((feature) => feature.hallData?.(who)),
      });
      call.after.push(...server.features.flatMap((feature) => feature.hallPushes?.(who) ?? []));
      return {
        user: userRecord(account, call.link.host),
        extraData: HallCmd.HallLoginExtraData.toBinary(extraData),
      };
    },
  ),

  [LoginCmdType.ROOM_LOGIN]: answered(
    LoginCmdType.ROOM_LOGIN,
    RoomCmd.RoomLogin,
    RoomCmd.RoomLoginResult,
    (call, request) => {
      const account = enter(call, request);
      return call.server.rooms.login({ ...call, account }, request);
    },
  ),
};

export const logins: Feature = { requests };

/** Hall and rooms take only whom the last gate login has sent there, so that of two open pages the later one plays. */
function enter({ server, link }: Call, { username, token }: { username: string; token: string }) {
  const account = server.accounts.find(username);
  // A link stays with the player who came first: the table may know it.
  const isFree = !link.account || link.account === account;
  if (!account?.tokenDigests.includes(digestOf(token)) || !isFree)
    throw new Refusal('登录已失效，请重新登录');
  if (link.gateLogin && link.gateLogin < atGate(account).last)
    throw new Refusal('游戏已在别处打开，重新登录可在此继续');
  if (link.gateLogin) atGate(account).last = link.gateLogin;
  if (!link.account) {
    server.closeLinks(account, (other) => other.path === link.path);
    link.account = account;
  }
  takeOffExpired({ server, account });
  return account;
}
