/** What is reported about the shop. */
export const ShopStatisticsEnum = {
  SHOP_PANEL_LOAD: '商店界面_开始加载',
  SHOP_PANEL_SHOW: '商店界面_显示成功',
  SHOP_PANEL_GOLD_EGG: '商店界面_金蛋店显示',
  SHOP_PANEL_DIAMOND: '商店界面_钻石店显示',
  SHOP_PANEL_DECORATION: '商店界面_饰品店显示',
  SHOP_PANEL_TABLE_CLOTH: '商店界面_桌布店显示',
  SHOP_PANEL_AVATAR_FRAME: '商店界面_头像框店显示',
  SHOP_PANEL_ANDROID_RECHAGE_CLICK: '商店界面_安卓商品点击',
  SHOP_PANEL_RECHAGE_GET_SUCCESS: '商店界面_商品领取成功',
  SHOP_PANEL_CLICK_CLOSE: '商店界面_点击关闭',
} as const;
/**
 * The union of the event strings themselves, not of the keys. Type and object share one name, so a
 * single import serves both, and a new entry widens the type by itself.
 */
export type ShopStatisticsEnum = (typeof ShopStatisticsEnum)[keyof typeof ShopStatisticsEnum];
