import { attach, Widget } from '../../engine';

/** For a node that covers all of its parent, whatever the window's size: `<TouchArea use={[wholeScreen()]} />`. */
export const wholeScreen = () => attach(Widget, { top: 0, bottom: 0, left: 0, right: 0 });
