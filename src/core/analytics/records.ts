// What the analytics backend takes. Times are milliseconds since 1970, `ab` is the player's test group and `level` the
// label of how long they have been here.

export interface EventData {
  code: string;
  count: number;
  time: number;
  /** The name of the room. */
  pos: string | null;
  /** Beans and diamonds. */
  jinDan: number;
  yinPiao: number;
  rechargeAmount: number;
  round: number;
  relivePackageType: number;
  level: number;
  roomId: number;
}

export interface NewUserConvertV2EventData {
  sourceCode: string;
  eventType: string;
  time: number;
  newUser: boolean;
  adId: string | null;
}

export interface GoldEggFlowEventData {
  userId: string | null;
  roomId: string;
  eventName: string;
  eventType: string;
  jinDanChangedAmount: number;
  currentJinDanAmount: number;
  time: number;
  ab: string;
  level: number;
}

export interface OrderInsertDTOEventData {
  orderNo: string;
  username: string | null;
  /** The test group. */
  userLabel: string;
  /** 1 WeChat, 2 WeChat on iOS, 0 any other host. */
  userType: number;
  giftCode: string;
  giftType: string;
  /** Yuan. */
  giftPrice: number;
  success: boolean;
  createTime: number;
  level: number;
}

export interface LabelExperienceRouteEventData extends OrderInsertDTOEventData {
  beforeRechargePath: string | null;
  afterRechargePath: string | null;
  totalRecharge: number;
}

export interface UserBehaviorEventData {
  /** The batch names the player once. */
  username: null;
  code: string;
  type: string;
  createTime: number;
}

export interface AdVideoParamEventData {
  eventCode: string;
  sourceCode: string;
  time: number;
  userLevel: number;
}

export interface TableEventData {
  moduleCode: 'logon_server' | 'broken_situation';
  eventCode: string;
  eventType: string;
  count: number;
  time: number;
}
