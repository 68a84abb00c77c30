import { Component, frame, link, type Node, part, Sprite, stopTweens, tween } from '../../engine';

/** Seconds of a quarter turn. */
const QUARTER = 0.28;

/** Shows a tile's face and its back in turn, for as long as it is active. */
class TurningTile extends Component {
  face!: Node;
  back!: Node;

  override onEnable(): void {
    tween(this.node)
      .set({ scale: { x: 1 } })
      .delay(QUARTER)
      .to(QUARTER, { scale: { x: 0 } }, { easing: 'sineIn' })
      .call(() => this.#turnOver())
      .to(QUARTER, { scale: { x: 1 } }, { easing: 'sineOut' })
      .forever()
      .start();
  }

  override onDisable(): void {
    stopTweens(this.node);
  }

  #turnOver(): void {
    this.face.active = !this.face.active;
    this.back.active = !this.face.active;
  }
}

/** The sign that the game is busy. */
export function turningTile(): Node {
  return part(TurningTile, (tile) => (
    <node name="TurningTile">
      <Sprite frame={frame('busy/face')} nodeRef={link(tile, 'face')} />
      <Sprite frame={frame('busy/back')} active={false} nodeRef={link(tile, 'back')} />
    </node>
  ));
}
