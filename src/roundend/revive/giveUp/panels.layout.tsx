/*
 * Builds the two panels that a give up question can show, for a hand without waits and for one
 * with them. Each builder links its panel to the view it is given, and the view decides which one
 * is active.
 */
import { Surface, type } from '../../../core/ui/kit';
import { BaseItemList } from '../../../core/ui/list/BaseItemList';
import { frame, Label, Layout, link, type Node, part, Sprite } from '../../../engine';
import type { RoomCmd } from '../../../net/messages';
import { FitWidth } from './FitWidth';
import { ReviveGiveUpUI } from './ReviveGiveUpUI';
import { waitCell } from './waitCell.layout';

/** A question before giving up has a panel for a hand that waits for a win, and one for any other. */
interface GiveUpPanels {
  /**
   * The builders ask for these two fields only, so any view that has them can use the panels.
   */
  giveUpUI: ReviveGiveUpUI;
  noTingUI: Node;
}

/**
 * Starts visible while the other panel starts hidden, so it is what shows if the dialog finds no
 * seat to bind.
 */
export const plain = (view: GiveUpPanels): Node => (
  <node name="Plain" nodeRef={link(view, 'noTingUI')}>
    <Sprite frame={frame('revive/phoenix')} y={64} scale={0.72} />
    <Label {...type.head} y={-74} string="牌局还没结束，真的要放弃吗？" />
    <Label {...type.note} y={-116} string="复活后手牌不变，还有机会翻盘" />
  </node>
);

/** The tiles that would win, and what they would bring. */
export const readyHand = (view: GiveUpPanels, Panel = ReviveGiveUpUI): Node =>
  part(Panel, (panel) => {
    view.giveUpUI = panel;
    // Created by hand because it is used twice: as the panel's `listView` and as a component on
    // the row. `FitWidth` on the same row keeps it on the tray: six cells of 110 with gaps of 8
    // take 700 and stay full size, seven take 818 and shrink to about 0.92.
    const list = new BaseItemList<RoomCmd.TingCard>();
    list.itemPrefab = waitCell;
    panel.listView = list;
    return (
      <node name="ReadyHand" active={false}>
        <Layout y={176} spacing={6}>
          <Label {...type.body} string="放弃复活，本次您将失去赢" />
          <Label {...type.sum} ref={link(panel, 'currentRoundMoney')} />
          <Label {...type.body} string="金豆的机会" />
        </Layout>
        <Surface look="inset" y={36} width={780} height={196}>
          <Layout spacing={8} use={[list, new FitWidth()]} nodeRef={link(list, 'contentParent')} />
        </Surface>
        <Layout y={-102} spacing={8}>
          <Label {...type.body} string="胡" />
          <Label {...type.sum} ref={link(panel, 'huXCountLabel')} />
          <Label {...type.body} string="张" />
          <node width={50} />
          <Label {...type.body} string="总番数" />
          <Label {...type.sum} ref={link(panel, 'totalFanLabel')} />
        </Layout>
      </node>
    );
  });
