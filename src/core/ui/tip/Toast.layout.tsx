import { attach, frame, Label, Layout, link, prefab, Sprite } from '../../../engine';
import { type } from '../kit';
import { Toast } from './Toast';

/** The pill is as long as its text. */
export const toast = prefab(Toast, (toast) => (
  <Sprite name="Toast" frame={frame('panel/pill')} height={56} use={[attach(Layout, { padding: 36 })]}>
    <Label name="TipText" {...type.light} fontSize={26} string="我是提示" ref={link(toast, 'label')} />
  </Sprite>
));
