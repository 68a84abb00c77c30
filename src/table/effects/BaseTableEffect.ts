import { TimedEffect } from '../../core/ui/effect/TimedEffect';

/** An effect over the table. One node may carry a `BaseEffect` as well: each manager finds its own. */
export abstract class BaseTableEffect extends TimedEffect {}
