import type { Random } from '../random';

const QUALITIES =
  '快乐 安静 可爱 勇敢 温柔 聪明 慢悠悠 笑眯眯 胖乎乎 圆滚滚 红彤彤 金灿灿 不慌不忙 神采奕奕 一本正经 逍遥自在 橙色 青色 机灵 幸运';
const THINGS =
  '苹果 香蕉 西瓜 草莓 葡萄 橘子 桃子 柠檬 石榴 荔枝 土豆 南瓜 萝卜 白菜 玉米 豆角 蘑菇 花生 汤圆 小笼包';

/** Bots are called things like "快乐的苹果". */
export function botName(random: Random): string {
  return `${random.pick(QUALITIES.split(' '))}的${random.pick(THINGS.split(' '))}`;
}
