import { News } from '../../../core/data/News';
import { DataEnum } from '../../../core/enums/DataEnum';
import { GoodsEnum } from '../../../core/enums/GoodsEnum';
import { Component } from '../../../engine';
import type { UserCmd } from '../../../net/messages';
import { stored } from '../../../net/store';

const FIRST_CLOTH = 4101;

/** Of the pictures of all cloths, the one that the next table will show. */
export function chosenCloth<Picture>(pictures: readonly Picture[]): Picture {
  const cloth = stored<UserCmd.User>(DataEnum.USER)?.decorations.find(
    ({ type }) => type === GoodsEnum.TABLE_CLOTH,
  );
  return (cloth && pictures[cloth.code - FIRST_CLOTH]) ?? pictures[0];
}

/** The cloth that the player has chosen in the shop. */
export abstract class TableCloth<Picture> extends Component {
  // Linked by the scene.
  /** By code, from 4101 on. */
  clothTexs: readonly Picture[] = [];

  #user!: News<UserCmd.User>;
  #code = 0;

  override onLoad(): void {
    this.#user = new News(DataEnum.USER);
  }

  override update(): void {
    if (!this.#user.arrived()) return;
    for (const { type, code } of this.#user.value?.decorations ?? []) {
      if (type !== GoodsEnum.TABLE_CLOTH || code === this.#code) continue;
      this.#code = code;
      this.show(this.clothTexs[code - FIRST_CLOTH] ?? this.clothTexs[0]);
    }
  }

  protected abstract show(picture: Picture): void;
}
