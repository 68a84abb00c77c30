/*
 * Draws calls frozen at chosen moments, as views for the gallery. Each view loads its animations
 * by key, then draws them into fresh nodes at a fixed time instead of playing them: `sheet` in a
 * grid on a plain page, `atTable` at the seats of a table panel. The first takes time as a share
 * of the whole length, the second in seconds.
 */
import { DirectionEnum } from '../../core/enums/DirectionEnum';
import {
  type EffectAnimation,
  EffectData,
  Node,
  resources,
  root,
  Sprite,
  scenes,
  whiteFrame,
} from '../../engine';
import { withLook } from '../../gallery/withLook';
import panels from '../ui/panel/panel.sample';
import { EffectSpineNameEnum } from './EffectSpineNameEnum';
import { EffectSpinePathEnum } from './EffectSpinePathEnum';
import { TableEffectManager } from './TableEffectManager';

type Key = keyof typeof EffectSpinePathEnum;

/**
 * Turns the callback of `resources.load` into a promise. The animation is picked by its name from
 * the loaded data; finding none rejects.
 */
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
      <Sprite frame={whiteFrame} width={1334} height={750} color="#0f5f74" />
    </node>
  );
  // Four keys give rows of 185, with centres at 277.5, 92.5, -92.5 and -277.5. The scale is then
  // 0.34, since 185 / 360 is more.
  const height = 740 / keys.length;
  for (const [row, key] of keys.entries()) {
    const { seconds, draw } = await load(key);
    for (const [column, share] of moments.entries()) {
      const cell = new Node(key);
      // Column 3 is the middle of the seven moments, so x runs from -570 to 570.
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

/** Calls over the table of the panel's sample, each after so many seconds. */
async function atTable(...shown: Array<[key: Key, direction: DirectionEnum, time: number]>): Promise<void> {
  await panels.GamePanel();
  const animations = await Promise.all(shown.map(([key]) => load(key)));
  // The table's effects may not be there yet when the panel is, so this looks again every 0.1
  // seconds until they are.
  const wait = () => {
    const [effects] = root.getComponentsInChildren(TableEffectManager);
    if (!effects) {
      appContext.uiMgr.scheduleOnce(wait, 0.1);
      return;
    }
    for (const [i, [key, direction, time]] of shown.entries()) {
      const cell = new Node(key);
      cell.position = effects.getPosByDir(direction) ?? {};
      const drawn = cell.addChild(new Node());
      // `Promise.all` keeps the order of `shown`, so the same index finds the animation of a key.
      animations[i].draw?.(drawn)(time);
      effects.node.addChild(cell);
    }
  };
  wait();
}

const { BOTTOM, RIGHT, TOP, LEFT, CENTER } = DirectionEnum;

export default withLook(
  { sheets: ['glow', 'table', 'tiles'], brush: true },
  {
    'effects-calls': () => sheet('PENG', 'GANG', 'BU_HUA', 'HUA_GANG'),
    'effects-wins': () => sheet('HU', 'ZI_MO', 'HU_EFFECT', 'YI_PAO_DUO_XIANG'),
    'effects-patterns': () => sheet('QING_YI_SE', 'GANG_SHANG_KAI_HUA', 'TIAN_HU', 'YI_SE_SHUANG_LONG_HUI'),
    'effects-round': () => sheet('START_GAME', 'HUANG_ZHUANG', 'CHA_HUA_ZHU', 'HU_JIAO_ZHUAN_YI'),
    'effects-at-table': () =>
      atTable(['HU', BOTTOM, 0.5], ['PENG', RIGHT, 0.4], ['GANG', TOP, 0.4], ['BU_HUA', LEFT, 0.35]),
    'effects-at-table-pattern': () =>
      atTable(['QING_YI_SE', CENTER, 0.6], ['ZI_MO', RIGHT, 0.6], ['YI_PAO_DUO_XIANG', LEFT, 0.6]),
  },
);
