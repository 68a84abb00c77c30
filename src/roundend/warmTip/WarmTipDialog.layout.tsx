/*
 * Lays out the tip: a row of sample tiles, a line of advice, a hidden line for VIP experience and
 * the two ways to start. Closing by the frame of the dialog leads to `clickClose`, apart from the
 * plain button's `clickNormal`. The sprite on the dragon button is left empty here and gets its
 * picture when the dialog is bound.
 */
import { Dialog, MainButton, Paragraph, SecondButton, Surface, type } from '../../core/ui/kit';
import { frame, Label, Layout, link, on, prefab, Sprite } from '../../engine';
import { earnSigns } from '../../rewards/earn/earnSigns';
import { choiceTime } from '../dragonStart/dragonStart.layout';
import { WarmTipDialog } from './WarmTipDialog';

/** Dragons among the tiles that they can stand for. */
const tiles = [13, 41, 15, 27, 41, 41, 39, 39];

export const warmTipDialog = prefab(WarmTipDialog, (dialog) => {
  // The empty first place belongs to a free dragon, which shows no sign. It also moves the signs
  // for video and share to places 1 and 2, where the dialog looks them up.
  dialog.confirmBtnFrame = [null, ...earnSigns()];
  return (
    <Dialog name="WarmTipDialog" title="温馨提示" onClose={on(dialog, 'clickClose')}>
      <Surface look="inset" y={96} width={720} height={150}>
        <Layout spacing={4}>
          {tiles.map((tile) => (
            <Sprite frame={frame(`tile/${tile}`)} width={78} height={102} />
          ))}
        </Layout>
      </Surface>
      <Paragraph y={-28} width={720} align="center" text="红中开局后大牌型有红中可以胡得更多哦！" />
      <Label
        {...type.sum}
        fontSize={26}
        y={-76}
        active={false}
        ref={link(dialog, 'vipExpLabel')}
        nodeRef={link(dialog, 'vipExpNode')}
      />
      <Layout y={-168} height={100} spacing={40}>
        <SecondButton name="Plain" text="普通开局" width={240} onPress={on(dialog, 'clickNormal')} />
        <MainButton
          name="WithDragon"
          text="红中开局"
          width={320}
          height={100}
          onPress={on(dialog, 'clickHZButton')}
        >
          <Sprite x={-118} y={5} width={44} height={44} ref={link(dialog, 'confirmBtn')} />
        </MainButton>
      </Layout>
      {choiceTime({ y: -238 })}
    </Dialog>
  );
});
