import type { Random } from '../random';

const QUALITIES =
  '快乐 安静 可爱 勇敢 温柔 聪明 悠闲 爱笑 淡定 从容 逍遥 自在 机灵 幸运 元气 清风 明月 江南 微醺 常胜';
const THINGS =
  '苹果 香蕉 西瓜 草莓 葡萄 橘子 桃子 柠檬 石榴 荔枝 土豆 南瓜 萝卜 白菜 玉米 龙井 蘑菇 花生 汤圆 茉莉';

/** Bots are called things like "快乐苹果": four characters, which is what a seat's plate holds. */
export function botName(random: Random): string {
  return random.pick(QUALITIES.split(' ')) + random.pick(THINGS.split(' '));
}
