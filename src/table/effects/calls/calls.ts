import { TableEffectTypeEnum } from '../../../core/enums/TableEffectTypeEnum';
import { loadSheets } from '../../../core/ui/kit/sheets';
import { type EffectAnimation, EffectData } from '../../../engine';
import { effectTime } from '../../helpers/effectTimes';
import { EffectSpineNameEnum } from '../EffectSpineNameEnum';
import { EffectSpinePathEnum } from '../EffectSpinePathEnum';
import { drawCall } from './looks';
import { type Look, often, rare } from './words';

type Key = keyof typeof EffectSpinePathEnum;

/** Calls that come all the time are short, whatever the next effect waits for; others make room for an amount. */
const short: Partial<Record<Key, number>> = {
  PENG: 0.8,
  GANG: 1,
  BU_HUA: 0.6,
  HUA_GANG: 1.6,
  START_GAME: 1.5,
  HU_EFFECT: 1.3,
};

/** The next effect of a sequence begins when two fifths of this one are over. */
const secondsOf = (key: Key): number =>
  short[key] ?? (effectTime(TableEffectTypeEnum[key as keyof typeof TableEffectTypeEnum]) * 2.5) / 1000;

function animationOf(key: Key): EffectAnimation {
  const seconds = secondsOf(key);
  const [text, look]: readonly [string, Look] =
    key in rare ? [rare[key as keyof typeof rare], 'pattern'] : often[key as keyof typeof often];
  return { seconds, draw: (node) => drawCall(node, text, look, seconds) };
}

/** All animations under a path, with the pictures that they need. */
export async function loadCalls(path: string): Promise<EffectData> {
  const keys = (Object.keys(EffectSpinePathEnum) as Key[]).filter((key) => EffectSpinePathEnum[key] === path);
  await loadSheets('glow', 'calls', ...(keys.some((key) => key in rare) ? ['calls-rare'] : []));
  return new EffectData(Object.fromEntries(keys.map((key) => [EffectSpineNameEnum[key], animationOf(key)])));
}
