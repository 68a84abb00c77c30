import { type Node, type NodeProps, part, Sprite } from '../../engine';
import { Card2D } from '../cards/Card2D';

/** As wide and high as the picture of a tile. */
const FORM = { width: 88, height: 115 };

/** A tile on a panel: `<TileFace width={60} cardRef={link(view, 'card2D')} />` */
export function TileFace({
  width = FORM.width,
  cardRef,
  ...node
}: NodeProps & { cardRef?: (card: Card2D) => void }): Node {
  return part(Card2D, (card) => {
    cardRef?.(card);
    return (
      <node name="Tile" {...node} width={width} height={(width * FORM.height) / FORM.width}>
        <Sprite
          width={width}
          height={(width * FORM.height) / FORM.width}
          ref={(sprite) => {
            card.cardSprite = sprite;
            card.cardSprite2D = sprite;
          }}
        />
      </node>
    );
  });
}
