/*
 * Lays out two forms of the player's card, a plain one and one with the tier of the ranked season.
 * Both share the portrait with its real-name corner, and link their labels and sprites to fields
 * that the dialog classes fill.
 */
import { colours, Dialog, MainButton, Surface, type } from '../../core/ui/kit';
import { type Children, Label, link, type Node, on, prefab, Sprite } from '../../engine';
import { Figure, Portrait, sexFrames } from './card.layout';
import { PersonalInfoDialog } from './PersonalInfoDialog';
import { RankPersonalInfoDialog } from './RankPersonalInfoDialog';

/**
 * Only this card passes a link for the unit of the beans. The ranked one leaves it out, which is
 * why the dialog tests danWeiLabel before writing to it.
 */
export const personalInfoDialog = prefab(PersonalInfoDialog, (dialog) => (
  <Dialog name="PersonalInfoDialog" title="个人信息" height={450} onClose={on(dialog, 'onClickClose')}>
    {portrait(dialog, 54, link(dialog, 'danWeiLabel'))}
    <Figure caption="总局数：" x={-194} y={-116} ref={link(dialog, 'totalCount')} />
    <Figure caption="胜率：" x={194} y={-116} ref={link(dialog, 'winRate')} />
  </Dialog>
));

/**
 * The tier's label starts with a text for players without a tier, which stands until something is
 * written through rankName.
 */
export const rankPersonalInfoDialog = prefab(RankPersonalInfoDialog, (dialog) => (
  <Dialog name="RankPersonalInfoDialog" title="个人信息" onClose={on(dialog, 'onClickClose')}>
    {portrait(dialog, 108)}
    <Surface look="chosen" x={-194} y={-116} width={372} height={206}>
      <Sprite x={-84} width={170} height={170} ref={link(dialog, 'rankSpr')} />
      <Label {...type.head} color={colours.inkSoft} x={86} y={30} string="段位" />
      <Label
        {...type.sum}
        x={86}
        y={-22}
        width={170}
        fit="shrink"
        string="未定级"
        ref={link(dialog, 'rankName')}
      />
    </Surface>
    <Figure caption="总对局数" x={194} y={-61} ref={link(dialog, 'totalCount')} />
    <Figure caption="胜率" x={194} y={-171} ref={link(dialog, 'winRate')} />
  </Dialog>
));

function portrait(dialog: PersonalInfoDialog, y: number, unitRef?: (label: Label) => void): Node {
  // Has to be set while the card is built, because onLoad picks one of these frames by its index.
  dialog.sexSpiteFrame = sexFrames();
  return (
    <Portrait
      y={y}
      faceRef={link(dialog, 'img')}
      sexRef={link(dialog, 'sexSprite')}
      nameRef={link(dialog, 'userName')}
      moneyRef={link(dialog, 'moneyLabel')}
      unitRef={unitRef}
    >
      {realName(dialog)}
    </Portrait>
  );
}

/**
 * Button and mark lie on the same spot. The dialog shows one of them or neither, never both.
 */
const realName = (dialog: PersonalInfoDialog): Children => (
  <node x={260} y={-40}>
    <MainButton
      name="Authenticate"
      text="去认证"
      width={190}
      onPress={on(dialog, 'onClickAuthenticate')}
      nodeRef={link(dialog, 'auth')}
    />
    <Surface look="glass" width={150} height={52} nodeRef={link(dialog, 'hasAuth')}>
      <Label {...type.light} color={colours.jadeLight} string="已认证" />
    </Surface>
  </node>
);
