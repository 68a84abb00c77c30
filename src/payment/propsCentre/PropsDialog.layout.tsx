import { SpriteManager } from '../../core/assets/SpriteManager';
import { Dialog, MainButton, Tab, type } from '../../core/ui/kit';
import {
  attach,
  frame,
  Label,
  Layout,
  link,
  type Node,
  on,
  part,
  prefab,
  Sprite,
  ToggleGroup,
} from '../../engine';
import { Burst, type Lacquer, onBurst, onButton, vipLine, WareCard } from '../offers/offerPieces';
import { PropsDialog } from './PropsDialog';
import { PropsToggle } from './PropsToggle';
import { propCards } from './propCards';
import { RechargePropsItem } from './RechargePropsItem';

/** As `propCards`. */
const tabs = [
  ['暴击卡', 'prop_crit'],
  ['包赔卡', 'prop_shield'],
  ['复活卡', 'prop_revive'],
  ['超倍卡', 'prop_super_double'],
];

/** From the smallest pack to the largest. */
const colours: Lacquer[] = ['jade', 'blue', 'purple'];

export const propsDialog = prefab(PropsDialog, (view) => {
  const names = propCards.flatMap((code) => [`title_${code}`, ...colours.map((_, i) => `${code}_${i + 1}`)]);
  view.spriteManager = attach(SpriteManager, { propSpriteArray: names.flatMap((name) => frame(name) ?? []) });
  return (
    <Dialog
      name="PropsDialog"
      size="large"
      title="道具中心"
      onClose={on(view, 'clickClose')}
      use={[view.spriteManager]}
    >
      <Layout x={-424} y={-14} direction="column" spacing={46} use={[new ToggleGroup()]}>
        {propCards.map((code, i) => tab(view, code, i))}
      </Layout>
      <node x={116}>
        <Sprite y={226} ref={link(view, 'titleSprite')} />
        <Label {...type.body} y={172} ref={link(view, 'descriptionLabel')} />
        <Layout y={-74} spacing={12}>
          {colours.map((colour) => pack(view, colour))}
        </Layout>
      </node>
    </Dialog>
  );
});

const tab = (view: PropsDialog, code: number, place: number): Node =>
  part(PropsToggle, (tab) => {
    view.toggles.push(tab);
    const [text, icon] = tabs[place];
    return (
      <Tab
        name={`Tab${code}`}
        text={text}
        icon={icon}
        width={208}
        height={80}
        onPress={on(view, 'clickMenu', String(code))}
        ref={link(tab, 'toggle')}
      >
        <Burst x={86} y={50} scale={0.72} active={false} nodeRef={link(tab, 'freeNode')}>
          <Label {...onBurst} fontSize={30} string="免费" />
        </Burst>
      </Tab>
    );
  });

const pack = (view: PropsDialog, colour: Lacquer): Node =>
  part(RechargePropsItem, (item) => {
    view.rechargeItems.push(item);
    return (
      <WareCard name="Pack" colour={colour} width={268} height={424} foot={180} active={false}>
        <Sprite y={86} scale={1.5} ref={link(item, 'propsSprite')} />
        <Label {...type.head} fontSize={32} y={-62} width={236} fit="shrink" ref={link(item, 'propsLabel')} />
        {vipLine(item, { y: -98 })}
        <MainButton name="BuyButton" y={-158} width={226} onPress={on(item, 'clickGain')}>
          <Layout y={4}>
            <Label {...onButton} string="￥" />
            <Label {...onButton} fontSize={38} ref={link(item, 'priceLabel')} />
          </Layout>
        </MainButton>
      </WareCard>
    );
  });
