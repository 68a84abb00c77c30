import { Component, frame, type Node, Sprite, screen } from '../engine';

/** Keeps a picture as large as the window, however wide or tall that is. */
class Cover extends Component {
  override update(): void {
    const { width, height } = screen.visible;
    const { width: own, height: tall } = PICTURE;
    this.node.scale = Math.max(1, width / own, height / tall);
  }
}

const PICTURE = { width: 1700, height: 1000 };

/** The tea house in the evening, behind everything outside the tables. */
export function teaHouse(): Node {
  return <Sprite name="TeaHouse" frame={frame('scenery/tea-house')} {...PICTURE} use={[new Cover()]} />;
}
