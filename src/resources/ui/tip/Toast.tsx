/*
 * Builds a pill 56 high that states no width of its own, and links its one label to the component
 * as `label`.
 */
import { Toast } from '../../../core/ui/tip/Toast';
import { attach, frame, Label, Layout, link, prefab, Sprite } from '../../../engine';

export const toast = prefab(Toast, (toast) => (
  <Sprite name="Toast" frame={frame('panel/pill')} height={56} use={[attach(Layout, { padding: 36 })]}>
    <Label name="TipText" string="我是提示" fontSize={26} ref={link(toast, 'label')} />
  </Sprite>
));
