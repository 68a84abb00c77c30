/*
 * Lays out the card of another player: portrait, two figures and a row of props to throw. While
 * building, it links labels, sprites and the kick-out button to the fields of the dialog, which
 * fills them later in bindData, and it sends presses to the dialog's click methods. The row
 * follows InterActionEnum, so a further code there gets a button too.
 */
import { InterActionEnum } from '../../../../core/enums/InterActionEnum';
import { Dialog, PictureButton, RedButton, Surface, type } from '../../../../core/ui/kit';
import { frame, Label, Layout, link, type Node, on, prefab, Sprite, TouchArea } from '../../../../engine';
import { Figure, Portrait, sexFrames } from '../../../../hall/profile/card.layout';
import { chatConfig } from '../chatConfig';
import { OtherUserInfoDialog } from './OtherUserInfoDialog';

/**
 * Shared by the button and the surface on it, so that what is seen is also what can be pressed.
 */
const PROP = { width: 144, height: 146 };

export const otherUserInfoDialog = prefab(OtherUserInfoDialog, (dialog) => {
  // The dialog picks from these by the user's sex, so they must be there before bindData runs.
  dialog.sexs = sexFrames();
  return (
    <Dialog
      name="OtherUserInfoDialog"
      title="玩家信息"
      height={590}
      onClose={on(dialog, 'clickClose')}
      onBackground={on(dialog, 'clickClose')}
      use={[new TouchArea()]}
    >
      <Portrait
        y={128}
        faceRef={link(dialog, 'avatar')}
        sexRef={link(dialog, 'sexSprite')}
        nameRef={link(dialog, 'nameLabel')}
        moneyRef={link(dialog, 'moneyLabel')}
      >
        <RedButton
          name="KickOut"
          text="请出房间"
          x={256}
          y={-42}
          active={false}
          onPress={on(dialog, 'clickKickOut')}
          nodeRef={link(dialog, 'kickOutBtn')}
        />
      </Portrait>
      <Figure caption="总对局：" x={-194} y={-30} ref={link(dialog, 'roundsLabel')} />
      <Figure caption="胜 率：" x={194} y={-30} ref={link(dialog, 'winRateLabel')} />
      <Layout name="Props" y={-162} spacing={10}>
        {Object.values(InterActionEnum).map((code) => prop(dialog, code))}
      </Layout>
    </Dialog>
  );
});

/**
 * One button of the row. Its code travels as a string, which clickProp turns back into a number,
 * and also names the picture under throw/. The caption is read once, while building; without a
 * config or an entry it stays empty.
 */
const prop = (dialog: OtherUserInfoDialog, code: InterActionEnum): Node => (
  <PictureButton
    name={`Prop${code}`}
    picture={null}
    {...PROP}
    onPress={on(dialog, 'clickProp', String(code))}
  >
    <Surface look="jade" {...PROP} />
    <Sprite frame={frame(`throw/${code}`)} y={16} width={88} height={88} />
    <Label
      {...type.head}
      fontSize={24}
      y={-45}
      string={chatConfig()?.getActionByCode(code)?.description ?? ''}
    />
  </PictureButton>
);
