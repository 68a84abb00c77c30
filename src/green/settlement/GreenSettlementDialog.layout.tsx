/*
 * Lays out the end of an offline round: four player cards in a row above the button to the next
 * round. The list component has to exist first, since each card adds its row to it while it is
 * built.
 */
import { Avatar, Dialog, MainButton, Surface, type } from '../../core/ui/kit';
import { frame, Label, link, type Node, on, part, prefab, Sprite } from '../../engine';
import { GreenSettlementDialog } from './GreenSettlementDialog';
import { GreenSettlementPlayer } from './GreenSettlementPlayer';
import { GreenSettlementPlayerList } from './GreenSettlementPlayerList';

export const greenSettlementDialog = prefab(GreenSettlementDialog, (dialog) => {
  dialog.playerList = new GreenSettlementPlayerList();
  return (
    <Dialog name="GreenSettlementDialog" title="本局结束" height={500}>
      <node y={46} use={[dialog.playerList]}>
        {[1, 2, 3, 4].map((number) => player(dialog.playerList, number))}
      </node>
      <MainButton name="NextBtn" text="再来一局" y={-160} width={280} onPress={on(dialog, 'clickNext')} />
    </Dialog>
  );
});

/**
 * Counted from the middle at 2.5, the cards 1 to 4 stand at x -297, -99, 99 and 297, which leaves
 * a gap of 14 between cards 184 wide.
 */
const player = (list: GreenSettlementPlayerList, number: number): Node =>
  part(GreenSettlementPlayer, (row) => {
    // The order of building matters: the list's bindData gives seat i to row i.
    list.playerList.push(row);
    row.defaultAvatar = frame('avatar/default');
    return (
      <Surface name={`Player${number}`} x={198 * (number - 2.5)} width={184} height={256}>
        <Avatar y={42} size={128} spriteRef={link(row, 'avatar')} />
        <Sprite frame={frame('seat/plate')} y={-32} width={96} height={38}>
          <Label {...type.caption} string="本家" ref={link(row, 'dir')} />
        </Sprite>
        <Label
          {...type.body}
          y={-84}
          width={164}
          fit="shrink"
          string="玩家昵称"
          ref={link(row, 'nickname')}
        />
      </Surface>
    );
  });
