import { TimedEffect } from './TimedEffect';

/** An effect of the whole client. One node may carry a `BaseTableEffect` as well: each manager finds its own. */
export class BaseEffect extends TimedEffect {}
