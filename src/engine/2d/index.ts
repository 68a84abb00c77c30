export { Button } from './button';
export { input } from './input';
export { Label } from './label';
export { Layout } from './layout';
export { Opacity, opacityOf } from './opacity';
export { Size2D, sizeOf } from './size2d';
export { Sprite } from './sprite';
export {
  frame,
  frames,
  loadSheet,
  type SheetManifest,
  type Slice,
  SpriteFrame,
  whiteFrame,
} from './spriteFrame';
export { type Align, type Outline, type Shadow, textDefaults } from './textMetrics';
export { type Touch2D, type TouchPhase, TouchTarget } from './touch';
export { TouchArea, touchAreaOf } from './touchArea';
export { Widget } from './widget';
