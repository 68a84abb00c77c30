import { buildSettings } from '../config/buildSettings';
import { SubscribeEnum } from '../enums/SubscribeEnum';
import { LogUtil } from '../log/LogUtil';
import { QuibEventEnum } from './QuibEventEnum';

/** What the subscription service says: true, or how often, when the player may be asked. */
type Permission = boolean | number;

const reminders: Record<number, { template: string; event: string } | undefined> = {
  [SubscribeEnum.CHECK_IN]: {
    template: buildSettings.checkInTemplate,
    event: QuibEventEnum.SUBSCRIBE_LIVE_SUCCESS_SIGN_UP,
  },
  [SubscribeEnum.PIGGY_BANK]: {
    template: buildSettings.piggyBankTemplate,
    event: QuibEventEnum.SUBSCRIBE_LIVE_SUCCESS_CUN_DOU_GUAN,
  },
};

/** Asks players whether they want reminders, which only WeChat can send. Whoever agrees is asked once in a login. */
export class SubscribeManager {
  readonly subMap = new Map<SubscribeEnum, Permission>();

  /** Learns which reminders may be offered. */
  init(): void {
    for (const kind of [SubscribeEnum.CHECK_IN, SubscribeEnum.PIGGY_BANK]) {
      this.checkSubscribe(kind, (permission) => this.subMap.set(kind, permission ?? false));
    }
  }

  /** Without a reply nobody is called back. */
  checkSubscribe(kind: SubscribeEnum, onAnswer: (permission?: Permission | null) => void): void {
    post('subscribeLeftCountUrl', '请求是否能订阅', kind, (reply) => reply && onAnswer(reply.data));
  }

  requestSubscribe(kind: SubscribeEnum, onAccept?: () => void, onReject?: () => void): void {
    if (!this.subMap.get(kind)) return;
    const { sdk, statisticsMgr } = appContext;
    const accept = () => {
      onAccept?.();
      this.subMap.set(kind, false);
      statisticsMgr.addQuibEvent(QuibEventEnum.SUBSCRIBE_LIVE_SUCCESS);
      const event = this.getEvent(kind);
      if (event) statisticsMgr.addQuibEvent(event);
      post('addSubscribeUrl', '请求添加订阅', kind);
    };
    statisticsMgr.addQuibEvent(QuibEventEnum.SUBSCRIBE_LIVE_DISPLAY);
    sdk.subscribeMessage([this.getTmplId(kind)], accept, onReject);
  }

  getTmplId(kind: SubscribeEnum): string {
    return reminders[kind]?.template ?? buildSettings.otherTemplate;
  }

  getEvent(kind: SubscribeEnum): string | null {
    return reminders[kind]?.event ?? null;
  }
}

/** `purpose` begins the lines of the log. */
function post(
  service: 'subscribeLeftCountUrl' | 'addSubscribeUrl',
  purpose: string,
  type: SubscribeEnum,
  onReply?: (reply: { data?: Permission | null } | null) => void,
): void {
  const { appId, pipData } = appContext.configHelper.getGameConfigData();
  const address = pipData?.[service];
  if (!address) return;
  const body = { openId: appContext.userHelper.openId, type, appId };
  LogUtil.log(`${purpose}开始`, address, body);
  appContext.sdk.wxRequestPost<{ data?: Permission | null }>(address, body, (_code, reply) => {
    try {
      LogUtil.log(`${purpose}成功`, reply);
      onReply?.(reply);
    } catch (error) {
      LogUtil.error(`${purpose}失败`, error);
    }
  });
}
