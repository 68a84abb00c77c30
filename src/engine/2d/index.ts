export { Animation, type Clip } from './animation';
export { boxOnScreen } from './boxOnScreen';
export { Button } from './button';
export { EditBox } from './editBox';
export { Effect, type EffectAnimation, EffectData } from './effect';
export { input } from './input';
export { Label } from './label';
export { showRemote } from './latePicture';
export { Layout } from './layout';
export { Opacity, opacityOf } from './opacity';
export { PageView } from './pageView';
export { RichText } from './richText';
export { ScrollView } from './scrollView';
export { Size2D, sizeOf } from './size2d';
export { Sprite } from './sprite';
export {
  frame,
  frames,
  lazyFrame,
  loadSheet,
  type SheetManifest,
  type Slice,
  SpriteFrame,
  whiteFrame,
} from './spriteFrame';
export { type Align, type Outline, type Shadow, textDefaults } from './textMetrics';
export { Toggle, ToggleGroup } from './toggle';
export { type Touch2D, type TouchPhase, TouchTarget } from './touch';
export { TouchArea, touchAreaOf } from './touchArea';
export { WebView } from './webView';
export { Widget } from './widget';
