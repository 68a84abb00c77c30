import type { AnalyticsAddress } from '../config/PipData';
import type { Wording } from './post';

/** What the log says of each kind of report. */
export const wordings: Record<AnalyticsAddress, Wording> = {
  quibUrl: { success: 'quib事件上传成功 url: ', failure: 'quib事件上传失败' },
  newUserConvertQuibUrl: {
    before: ['QUIB新用户转化上传开始'],
    success: 'QUIB新用户转化上传成功',
    failure: 'QUIB新用户转化上传失败',
  },
  uploadGoldEggFlowEventUrl: {
    before: ['服务器金蛋流量统计事件上传'],
    target: '服务器金蛋流量统计事件上传地址',
    success: 'send event statistics success',
    failure: 'send event statistics',
  },
  uploadRechargeEventUrl: {
    before: ['服务器充值统计事件上传'],
    target: '服务器充值统计事件上传地址',
    success: ['send event statistics success', '服务器充值统计事件上传成功'],
    failure: 'send event statistics',
  },
  quibUploadLabelExperienceRouteUrl: {
    before: ['服务器quib标签路线充值统计事件上传'],
    target: '服务器quib标签路线充值统计事件上传地址',
    success: ['send quib lable recharge event statistics success', '服务器quib标签路线充值统计事件上传成功'],
    failure: 'send event statistics',
  },
  uploadUserBehaviorUrl: {
    before: ['用户行为发送开始'],
    success: '用户行为发送成功',
    failure: '用户行为发送失败',
  },
  quibVideoDataUploadUrl: {
    before: ['QUIB视频数据上传开始'],
    success: 'QUIB视频数据转化上传成功',
    failure: 'QUIB视频数据上传失败',
  },
  quibLoginTransformUploadUrl: {
    before: ['QUIB登录转化上传开始'],
    success: 'QUIB登录转化上传成功',
    failure: 'QUIB登录转化上传失败',
  },
  userRouteEventUrl: {
    before: ['心流统计上传 '],
    success: ['心流统计上传地址', '心流统计上传成功'],
    failure: '心流事件上传失败',
  },
  quibVideoIdEventUrl: {
    before: ['录像ID统计', 'quib录像ID查询上传 '],
    success: 'quib录像ID查询上传成功',
    failure: 'quib录像ID查询上传失败',
  },
  quibUploadSceneTransformateUrl: {
    before: ['场景转化率data', 'quib场景转化率上传 '],
    success: 'quib场景转化率上传成功',
    failure: 'ad场景转化率失败',
  },
  quibLoseWinStatisticUrl: {
    before: ['quib输赢统计data', 'quib输赢统计上传 '],
    success: 'quib输赢统计上传成功',
    failure: 'quib输赢统计失败',
  },
  quibRoomJinDanRangeUrl: {
    before: ['quib房间金蛋分布统计data', 'quib房间金蛋分布统计上传 '],
    success: 'quib房间金蛋分布上传成功',
    failure: 'quib房间金蛋分布统计失败',
  },
  quibUserRechargeLabelUrl: {
    before: ['quib用户标签统计统计data', 'quib用户标签统计统计上传 '],
    success: 'quib用户标签统计统计上传成功',
    failure: 'quib用户标签统计统计统计失败',
  },
  quibRechargeGiftDataUrl: {
    before: ['充值礼包数据event '],
    success: 'send 充值礼包数据 event statistics success',
    failure: 'quib充值礼包数据',
  },
  quibDailyRoundDataUrl: {
    before: ['每日局数数据event '],
    success: 'send 每日局数数据 event statistics success',
    failure: 'quib每日局数数据',
  },
  rechargePenetration: {
    before: ['付费渗透率发送开始'],
    success: '付费渗透率发送成功',
    failure: '付费渗透率发送失败',
  },
  quibBrokenSituation: {
    before: ['破产情况查询发送开始'],
    success: '破产情况查询发送成功',
    failure: '破产情况查询发送失败',
  },
};
