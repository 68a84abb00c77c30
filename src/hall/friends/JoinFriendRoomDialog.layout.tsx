/*
 * Lays out the number pad: a field for the room number above a grid of three columns. The digits 1
 * to 9 fill three rows, and the last row holds clear, 0 and delete.
 */
import { colours, Dialog, fonts, PictureButton, SecondButton, Surface } from '../../core/ui/kit';
import { Label, Layout, link, type Node, on, prefab } from '../../engine';
import { JoinFriendRoomDialog } from './JoinFriendRoomDialog';

/** Nothing is bought here, so they are never too soon. */
const KEY = { width: 186, height: 96, isUrgent: true, isKey: true };

/**
 * For clear and delete, height comes after the spread of KEY, so their 88 wins over its 96.
 */
export const joinFriendRoomDialog = prefab(JoinFriendRoomDialog, (dialog) => (
  <Dialog
    name="JoinFriendRoomDialog"
    title="加入房间"
    width={690}
    height={650}
    onClose={on(dialog, 'onClickClose')}
  >
    <Surface look="input" y={206} width={574} height={96}>
      <Label fontFamily={fonts.title} fontSize={54} letterSpacing={16} ref={link(dialog, 'inputLabel')} />
    </Surface>
    <Layout direction="grid" columns={3} spacing={10} rowSpacing={8} y={-68}>
      {[...'123456789'].map((digit) => key(dialog, digit))}
      <SecondButton name="Clear" text="清空" {...KEY} height={88} onPress={on(dialog, 'onClickClear')} />
      {key(dialog, '0')}
      <SecondButton name="Delete" text="删除" {...KEY} height={88} onPress={on(dialog, 'onClickDelete')} />
    </Layout>
  </Dialog>
));

/**
 * The digit stays a string, since the dialog appends it to what has been typed: '26' and '8' make
 * '268', where numbers would add up to 34.
 */
const key = (dialog: JoinFriendRoomDialog, digit: string): Node => (
  <PictureButton name={`Key${digit}`} picture="pad/key" {...KEY} onPress={on(dialog, 'onClickNum', digit)}>
    <Label fontFamily={fonts.title} fontSize={52} color={colours.jadeDeep} y={8} string={digit} />
  </PictureButton>
);
