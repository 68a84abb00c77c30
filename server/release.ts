/*
 * Answers requests for release files by building them from the host, the tag and the settings. The
 * server list stands outside the tags, while game configs, scripts and documents are asked for
 * under one. A game config carries only the versions of its documents, and each version is the
 * file name under which `releaseFile` then finds the document. Nothing is stored between the two
 * requests: the documents are built again, so host, tag and settings must be the same for the name
 * to match.
 */
import { createHash } from 'node:crypto';
import { RechargeLabelEnum } from '../src/core/enums/RechargeLabelEnum';
import { roomTable } from '../src/core/enums/roomTable';
import { popUpDocument } from './popUps';
import type { Settings } from './settings';

type ReleaseSettings = Pick<Settings, 'check' | 'scripts' | 'switches' | 'popUps' | 'isQuiet' | 'navigation'>;

/**
 * Only these are accepted as the first part of a path. Where `gameConfig` tells them apart, A has
 * the first value of each pair and B the second.
 */
export const SERVER_TAGS = ['A', 'B'] as const;

/** Services by their key in the server list. */
const SERVICES: Record<string, string> = {
  authUrl: 'auth/login',
  rememberUrl: 'auth/remember',
  qqH5Auth: 'auth/qq',
  huaWeiAuthUrl: 'auth/huawei',
  phoneSendSmsUrl: 'sms/send',
  phoneCheckSmsUrl: 'sms/check',
  realAuthUrl: 'real/auth',
  realEventUploadUrl: 'real/event',
  rechargeUrl: 'recharge',
  iosGetWxPayParamUrl: 'recharge/ios',
  shareCompressUrl: 'share/up',
  subscribeUrl: 'subscribe',
  subscribeLeftCountUrl: 'subscribe/getLeftCount',
  addSubscribeUrl: 'subscribe/addSubscribe',
};

/**
 * Each key is also the last part of its address, so `quibUrl` leads to `quib/quibUrl`. The `quib/`
 * service only acknowledges what it gets, so a new key needs no handler of its own.
 */
const ANALYTICS = [
  'quibUrl',
  'newUserConvertQuibUrl',
  'uploadGoldEggFlowEventUrl',
  'userRouteEventUrl',
  'uploadRechargeEventUrl',
  'quibVideoIdEventUrl',
  'quibUploadSceneTransformateUrl',
  'quibUploadLabelExperienceRouteUrl',
  'quibLoseWinStatisticUrl',
  'quibRoomJinDanRangeUrl',
  'quibUserRechargeLabelUrl',
  'quibRechargeGiftDataUrl',
  'quibDailyRoundDataUrl',
  'uploadUserBehaviorUrl',
  'rechargePenetration',
  'quibBrokenSituation',
  'quibVideoDataUploadUrl',
  'quibLoginTransformUploadUrl',
];

/** The client's directory of addresses, all under the name by which it reached this server. */
export function serverList(host: string, check = false) {
  const api = (path: string) => `http://${host}/api/${path}`;
  return {
    check,
    forceUpdate: false,
    pserver: `ws://${host}/gate`,
    rechargeVersionLabel: '1',
    zftz: '',
    ...Object.fromEntries(Object.entries(SERVICES).map(([key, path]) => [key, api(path)])),
    ...Object.fromEntries(ANALYTICS.map((key) => [key, api(`quib/${key}`)])),
  };
}

/**
 * These texts are hashed into the document's version, so an edit here reaches clients under a new
 * name without any number to raise.
 */
const notice = {
  greenGame:
    '抵制不良游戏，拒绝盗版游戏。\n注意自我保护，谨防受骗上当。\n适度游戏益脑，沉迷游戏伤身。\n合理安排时间，享受健康生活。\n\n' +
    '本游戏仅供休闲娱乐，金豆与钻石只能在游戏内使用，不能兑换现金或任何实物。严禁利用本游戏进行赌博。',
  loseWinNotice:
    '本服务器不设每日输赢上限。每局最多输掉身上的金豆，不会欠账。\n\n请量力而行，玩累了就休息一下。',
  obeyRuleNotice:
    '以下行为会被警告、禁言或封禁账号：\n\n1. 与他人串通作弊，或使用外挂；\n2. 买卖金豆、钻石或账号；\n3. 在昵称或聊天中辱骂他人；\n4. 组织或参与赌博。',
};

/**
 * The image address holds host and tag, so this document gets a different version for each pair of
 * them. `strategyType` names an entry of `shareStrategyConfig`, and the two have to be renamed
 * together.
 */
function share(host: string, tag: string) {
  return {
    shareInfoConfig: {
      default: {
        title: '三缺一，就等你了！',
        description: '红中在手，天胡地胡随便有',
        imgUrl: `http://${host}/${tag}/shareImages/normalShare.png`,
        strategyType: 'safeStrategy',
      },
    },
    shareStrategyConfig: {
      safeStrategy: [{ failChance: 0, successTime: 3000, failTips: ['分享失败，请稍后再试'] }],
    },
  };
}

/**
 * Stands in when the settings have no `navigation`. One that is set replaces this whole object and
 * is not merged with it.
 */
const navigate = { hall: { jumpInterval: 10, jumpSwitch: false, gameList: [] }, gameDatas: [] };

/**
 * Taken from the enum, so a label added there is switched on for `reviveGiveUpSwitch` as well.
 */
const labels = Object.values(RechargeLabelEnum);

/** The client keeps a document for as long as its name stays, so a changed text gets a new name. */
function documents(host: string, tag: string, settings: ReleaseSettings) {
  // The version is the name, a hyphen and the first 8 hex digits of the hash. The hash covers the
  // JSON text, so even reordered properties give a new version.
  const named = (name: string, value: unknown) => {
    const hash = createHash('sha256').update(JSON.stringify(value)).digest('hex').slice(0, 8);
    return { version: `${name}-${hash}`, value };
  };
  return {
    noticeConfigVersion: named('notice', notice),
    shareConfigVersion: named('share', share(host, tag)),
    navigateConfigVersion: named('navigate', settings.navigation ?? navigate),
    userPopConfigVersion: named('pop-ups', popUpDocument(tag, settings)),
  };
}

function gameConfig(host: string, tag: string, settings: ReleaseSettings) {
  const isA = tag === 'A';
  // Keeps the field name and version of each document and leaves out its value, which the client
  // fetches as a file of its own.
  const versions = Object.entries(documents(host, tag, settings)).map(([key, { version }]) => [key, version]);
  // The order of the spreads matters: `settings.switches` comes last and so overrides any field
  // above it, document versions included.
  return {
    ...Object.fromEntries(versions),
    evalConfigVersion: Object.keys(settings.scripts ?? {}),
    newComerGiftSwitch: true,
    quickStartSwitch: true,
    rooms: Object.keys(roomTable).map((id) => ({
      id: Number(id),
      tingHint: true,
      tingFlameCount: isA ? 8 : 6,
      tingFlameFan: isA ? 100 : 80,
    })),
    roomTingConfig: { tingLargeFlowerCount: 100, tingMultipleCount: isA ? 8 : 6 },
    fjjjjtczds: isA ? 20_000 : 40_000,
    wxfxcs: isA ? 3 : 5,
    yxfxcs: 1,
    warmTipSwitch: 4,
    reviveCardCountDown: isA ? 20 : 15,
    // Everybody is asked once more before they give up a round.
    reviveGiveUpSwitch: labels,
    ...settings.switches,
  };
}

/** A file under `/configs/VERSION/`, or undefined. */
export function releaseFile(path: string, host: string, settings: ReleaseSettings): unknown {
  const { check, scripts = {} } = settings;
  if (path === 'pip.txt') return serverList(host, check);
  // `A/gameConfig.json` splits into tag and file. A deeper path leaves something in `rest` and
  // gives undefined, as does an unknown tag.
  const [tag, file, ...rest] = path.split('/');
  if (rest.length > 0 || !SERVER_TAGS.some((known) => known === tag)) return undefined;
  if (file === 'gameConfig.json') return gameConfig(host, tag, settings);
  // Compares whole names of the entries instead of looking the requested name up as a property, so
  // an inherited name such as `constructor` finds nothing.
  const script = Object.entries(scripts).find(([name]) => `${name}.json` === file);
  // Tests the entry and not its value, so a script whose content is null or empty is still
  // returned.
  if (script) return script[1];
  // A version made from earlier settings no longer matches if its document has changed, and gives
  // undefined.
  return Object.values(documents(host, tag, settings)).find(({ version }) => `${version}.json` === file)
    ?.value;
}
