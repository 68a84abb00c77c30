import { TableEffectTypeEnum } from '../../core/enums/TableEffectTypeEnum';
import { EffectSpineNameEnum } from './EffectSpineNameEnum';
import { EffectSpinePathEnum } from './EffectSpinePathEnum';

/** Where an effect's drawing lies, and which of its animations plays. */
export interface Skeleton {
  path: string;
  animation: string;
}

const skeletons = new Map<number, Skeleton>();
for (const [name, kind] of Object.entries(TableEffectTypeEnum)) {
  if (!(name in EffectSpinePathEnum)) continue;
  // All kongs are announced alike.
  const key = (kind === TableEffectTypeEnum.XIA_YU ? 'GANG' : name) as keyof typeof EffectSpinePathEnum;
  skeletons.set(kind, { path: EffectSpinePathEnum[key], animation: EffectSpineNameEnum[key] });
}

/** The drawing of a kind of effect; some kinds have none. */
export const skeletonOf = (kind: number): Skeleton | undefined => skeletons.get(kind);
