/** Named events of the loading screen. A text that ends in "_" is a prefix. */
export const LoadStatisticEnum = {
  ENTER_LOAD: '进入Load场景',
  LOAD_SHOW_SUCCESS: '加载界面_显示成功',
  LOAD_PERCENT: '加载进度_',
  LOAD_MAIN_SCENE: '主场景_开始加载',
  LOAD_MAIN_SCENE_SUCCESS: '主场景_加载成功',
  LOAD_HALL: '大厅界面_开始加载',
  LOAD_HALL_SUCCESS: '大厅界面_显示成功',
} as const;
export type LoadStatisticEnum = (typeof LoadStatisticEnum)[keyof typeof LoadStatisticEnum];
