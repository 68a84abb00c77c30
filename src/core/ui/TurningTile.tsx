import { Component, Label, link, type Node, part, Sprite, stopTweens, tween, whiteFrame } from '../../engine';
import { colours } from './kit/colours';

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

const WIDTH = 62;
const HEIGHT = 84;

/** The sign that the game is busy. */
export function turningTile(): Node {
  return part(TurningTile, (tile) => (
    <Sprite frame={whiteFrame} width={WIDTH} height={HEIGHT + 8} radius={11} color={colours.jadeDeep}>
      <Sprite
        frame={whiteFrame}
        y={4}
        width={WIDTH}
        height={HEIGHT}
        radius={11}
        color={colours.ivory}
        nodeRef={link(tile, 'face')}
      >
        <Label string="中" fontSize={54} bold color={colours.red} />
      </Sprite>
      <Sprite
        frame={whiteFrame}
        y={4}
        width={WIDTH}
        height={HEIGHT}
        radius={11}
        color={colours.jade}
        active={false}
        nodeRef={link(tile, 'back')}
      />
    </Sprite>
  ));
}
