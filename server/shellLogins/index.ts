import { accountState } from '../accountState';
import type { Feature } from '../feature';
import { Refusal } from '../requests';
import { digestOf } from '../secrets';
import type { GameServer } from '../server';
import { session } from '../sessions';
import { SmsCodes } from './SmsCodes';

const AuthStatus = { SUCCESS: 0, FAIL: 2 };

/** Of the phone number or the Huawei id only the digest is kept. */
const knownBy = accountState('shellLogin', () => ({ digest: '' }));

const smsCodes = new WeakMap<GameServer, SmsCodes>();

/** The ways into the app: by phone or with a Huawei account, and its real-name form. */
export const shellLogins: Feature = {
  services: {
    'sms/send': ({ server, query }) => {
      const { smsCode, sendSms } = server.settings;
      const number = phoneNumber(query.get('phoneNumber'));
      if (!smsCode && !sendSms) throw new Refusal('本服务器不能发送短信');
      const code = codesOf(server).issue(number, smsCode);
      sendSms?.(number, code);
      return { result: 0, errorMsg: '' };
    },

    'sms/check': ({ server, body }) => {
      const number = phoneNumber(body.phoneNumber);
      codesOf(server).use(number, body.code);
      return sessionOf(server, `phone ${number}`);
    },

    /** Only Huawei could tell whether the token is good. */
    'auth/huawei': ({ server, body: { openId } }) => {
      if (!server.settings.debugIds || !openId) throw new Refusal('登录方式不支持');
      return sessionOf(server, `huawei ${openId}`);
    },

    /** There is no register to ask: only the form is looked at, and nothing is kept. */
    'real/auth': ({ body: { name, idNo } }) => {
      const isWellFormed = Boolean(name) && /^\d{17}[\dX]$/i.test(String(idNo));
      return { data: { authStatus: isWellFormed ? AuthStatus.SUCCESS : AuthStatus.FAIL } };
    },
  },
};

function phoneNumber(text: unknown): string {
  if (typeof text !== 'string' || !/^1[3-9]\d{9}$/.test(text)) throw new Refusal('请输入正确的手机号~');
  return text;
}

function codesOf(server: GameServer): SmsCodes {
  const codes = smsCodes.get(server) ?? new SmsCodes(server.clock);
  smsCodes.set(server, codes);
  return codes;
}

/** Whoever comes for the first time gets an account. */
function sessionOf(server: GameServer, identity: string) {
  const { accounts } = server;
  const digest = digestOf(identity);
  const account = accounts.all.find((account) => knownBy(account).digest === digest) ?? accounts.register();
  knownBy(account).digest = digest;
  return session({ server, account });
}
