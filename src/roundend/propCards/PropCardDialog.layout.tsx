/*
 * Draws the three prop card offers, each as a poster picture with two packs beside it. `offer`
 * takes the name and look of a dialog and returns the function that builds it for a given view;
 * `pack` draws one of the two purchases. The view supplies the card's name, its code and the click
 * handlers, and gets back links to the labels that its bindData fills later.
 */
import { Dialog, MainButton, SecondButton, Surface, type } from '../../core/ui/kit';
import { frame, Label, link, type Node, on, prefab, Sprite } from '../../engine';
import { BESIDE, Poster } from '../../payment/offers/poster';
import {
  SettlementCritCardDialog,
  SettlementReviveCardDialog,
  SettlementShieldCardDialog,
} from './cardDialogs';
import type { PropCardDialog } from './PropCardDialog';

interface CardLook {
  theme: Parameters<typeof Poster>[0]['theme'];
  /**
   * A stem for three frames: `prop_crit` gives `offer/prop_crit`, `offer/prop_crit-more` and
   * `offer/prop_crit-most`.
   */
  picture: string;
  motto: string;
}

/**
 * The card is read while the nodes are being built, so a subclass must have it ready as soon as it
 * is constructed.
 */
const offer = (name: string, look: CardLook) => (view: PropCardDialog) => (
  <Dialog name={name} title={view.card.name} onClose={on(view, 'clickClose')}>
    <Poster theme={look.theme} picture={`offer/${look.picture}`} motto={look.motto} />
    <Label
      {...type.body}
      x={BESIDE}
      y={176}
      width={430}
      fit="shrink"
      string={appContext.configHelper.getPropConfigData(view.card.code)?.description ?? ''}
    />
    {pack(view, 'more', look)}
    {pack(view, 'most', look)}
  </Dialog>
);

/**
 * The size is also part of the field names: `more` links `moreCardLabel` and `morePriceLabel`, so
 * renaming those fields in PropCardDialog means changing the templates here. The packs stand 110
 * to either side of BESIDE, which leaves a gap of 8 between two surfaces 212 wide.
 */
function pack(view: PropCardDialog, size: 'more' | 'most', { picture }: CardLook): Node {
  const isMost = size === 'most';
  const BuyButton = isMost ? MainButton : SecondButton;
  return (
    <Surface
      look={isMost ? 'chosen' : 'card'}
      x={BESIDE + (isMost ? 110 : -110)}
      y={-48}
      width={212}
      height={366}
    >
      <Sprite frame={frame(`offer/${picture}-${size}`)} y={80} scale={1.1} />
      <Label
        {...type.head}
        y={-26}
        width={190}
        fit="shrink"
        string={view.card.name}
        ref={link(view, `${size}CardLabel`)}
      />
      <BuyButton
        name={isMost ? 'MostButton' : 'MoreButton'}
        text="购买"
        y={-118}
        width={180}
        onPress={on(view, isMost ? 'clickMost' : 'clickMore')}
        labelRef={link(view, `${size}PriceLabel`)}
      />
      {isMost && <Sprite frame={frame('mark/discount')} x={60} y={166} />}
    </Surface>
  );
}

export const critCardDialog = prefab(
  SettlementCritCardDialog,
  offer('SettlementCritCardDialog', { theme: 'plum', picture: 'prop_crit', motto: '赢得更多' }),
);
export const shieldCardDialog = prefab(
  SettlementShieldCardDialog,
  offer('SettlementShieldCardDialog', { theme: 'jade', picture: 'prop_shield', motto: '点炮不怕' }),
);
export const reviveCardOffer = prefab(
  SettlementReviveCardDialog,
  offer('SettlementReviveCardDialog', { theme: 'red', picture: 'prop_revive', motto: '原地复活' }),
);
