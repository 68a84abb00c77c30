import { Amount, PictureButton } from '../../core/ui/kit';
import {
  frame,
  type Handlers,
  type Label,
  Layout,
  link,
  type Node,
  type NodeProps,
  on,
  part,
  Sprite,
} from '../../engine';
import { PlayerAssets } from './PlayerAssets';

const WIDTH = 196;

/**
 * Beans and diamonds, each with the way to more of them. It stands on the hall, the room choice, the shop and the
 * backpack.
 */
export function playerAssetsBar(node: NodeProps = {}): Node {
  return part(PlayerAssets, (assets) => (
    <Layout name="PlayerAssets" spacing={16} {...node}>
      {purse('bean', link(assets, 'playerMoney'), on(assets, 'onClickGoldenEggButton'), (icon) => {
        assets.goldenEggNode = icon;
      })}
      {purse('gem', link(assets, 'playerSecondMoney'), on(assets, 'onClickSilverTicket'))}
    </Layout>
  ));
}

function purse(
  icon: string,
  labelRef: (label: Label) => void,
  onPress: Handlers,
  iconRef?: (node: Node) => void,
): Node {
  const amount = (
    <Amount icon={icon} width={WIDTH} labelRef={labelRef}>
      <Sprite frame={frame('button/plus')} />
    </Amount>
  );
  iconRef?.(amount.children[0]);
  return (
    <PictureButton picture={null} width={WIDTH} height={50} onPress={onPress}>
      {amount}
    </PictureButton>
  );
}
