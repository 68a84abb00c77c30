/*
 * Lets the player pick one kong out of several. While enabled it listens for SHOW_GANG, which
 * brings the tiles and a callback, and for HIDE_GANG_SELECT. The callback gets the tile of the
 * chosen row, and the list closes behind it. Rows are kept between questions.
 */
import { InputListenerEnum } from '../../../core/enums/InputListenerEnum';
import { Component, instantiate, type Node, type Prefab } from '../../../engine';
import { GangUIItem } from './GangUIItem';

type Send = (tile: number) => void;

/** Asks which of several kongs the player wants. */
export class SelectGangUI extends Component {
  gangPrefab!: Prefab<GangUIItem>;
  content!: Node;
  /** Holds a row for each kong. */
  parents!: Node;
  /** All rows made so far: surplus ones wait for the next time. */
  curGangList: GangUIItem[] = [];

  override onEnable(): void {
    appContext.listenerMgr.add(InputListenerEnum.SHOW_GANG, this, this.bindData);
    appContext.listenerMgr.add(InputListenerEnum.HIDE_GANG_SELECT, this, this.hide);
  }

  override onDisable(): void {
    appContext.listenerMgr.removeAll(this);
  }

  bindData(tiles: readonly number[] | null | undefined, send: Send): void {
    this.content.active = Boolean(tiles);
    if (!tiles) return;
    // The loop needs no body: each pass adds one row. With two rows and three tiles it runs once.
    // A row that cannot be made ends it, or it would never stop.
    while (this.curGangList.length < tiles.length && this.#addRow());
    this.curGangList.forEach((row, i) => {
      row.node.active = i < tiles.length;
      if (!row.node.active) return;
      row.bindData(tiles[i], (tile) => {
        send(tile);
        this.hide();
      });
    });
  }

  hide(): void {
    this.content.active = false;
  }

  #addRow(): boolean {
    const node = instantiate(this.gangPrefab);
    const row = node?.getComponent(GangUIItem);
    if (!node || !row) return false;
    this.parents.addChild(node);
    this.curGangList.push(row);
    return true;
  }
}
