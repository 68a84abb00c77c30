import { type EffectAnimation, EffectData, Node, resources, Sprite, scenes, whiteFrame } from '../../engine';
import type { Samples } from '../../gallery/samples';
import { EffectSpineNameEnum } from './EffectSpineNameEnum';
import { EffectSpinePathEnum } from './EffectSpinePathEnum';

type Key = keyof typeof EffectSpinePathEnum;

const load = (key: Key): Promise<EffectAnimation> =>
  new Promise((resolve, reject) =>
    resources.load(EffectSpinePathEnum[key], EffectData, null, (error, data) => {
      const animation = data?.find(EffectSpineNameEnum[key]);
      if (animation) resolve(animation);
      else reject(error);
    }),
  );

const moments = [0.06, 0.14, 0.22, 0.34, 0.5, 0.8, 0.95];

/** Calls as they are after so many shares of their time, one a row. */
async function sheet(...keys: Key[]): Promise<void> {
  const page = (
    <node>
      <Sprite frame={whiteFrame} width={1334} height={750} color="#1c6b54" />
    </node>
  );
  const height = 740 / keys.length;
  for (const [row, key] of keys.entries()) {
    const { seconds, draw } = await load(key);
    for (const [column, share] of moments.entries()) {
      const cell = new Node(key);
      cell.position = { x: 190 * (column - 3), y: 370 - height * (row + 0.5) };
      cell.scale = Math.min(0.34, height / 360);
      const shown = new Node();
      draw?.(shown)(share * seconds);
      cell.addChild(shown);
      page.addChild(cell);
    }
  }
  scenes.node?.addChild(page);
}

export default {
  'effects-calls': () => sheet('PENG', 'GANG', 'BU_HUA', 'HUA_GANG'),
  'effects-wins': () => sheet('HU', 'ZI_MO', 'QIANG_GANG_HU', 'YI_PAO_DUO_XIANG'),
  'effects-patterns': () => sheet('QING_YI_SE', 'GANG_SHANG_KAI_HUA', 'TIAN_HU', 'YI_SE_SHUANG_LONG_HUI'),
  'effects-round': () => sheet('START_GAME', 'HUANG_ZHUANG', 'CHA_HUA_ZHU', 'HU_JIAO_ZHUAN_YI'),
} satisfies Samples;
