/*
 * Lays out one seat's melds in a row and calls out what has changed since the last record. Each
 * record is first compared with the previous count and with the melds still on display, and only
 * then drawn, so the comparison always sees the old state. Announcements go out as a 2D effect
 * event and a voice.
 */
import { AudioEnum } from '../../../core/enums/AudioEnum';
import { AudioNameEnum } from '../../../core/enums/AudioNameEnum';
import type { DirectionEnum } from '../../../core/enums/DirectionEnum';
import { GameListenerEnum } from '../../../core/enums/GameListenerEnum';
import { SexEnum } from '../../../core/enums/SexEnum';
import { TableEffectTypeEnum } from '../../../core/enums/TableEffectTypeEnum';
import { Component, type Prefab } from '../../../engine';
import { Node3D } from '../../../engine/3d';
import type { RoomCmd } from '../../../net/messages';
import { PengGangType } from '../../../rules/enums/PengGangType';
import type { SeatDataWrapper } from '../../data/SeatDataWrapper';
import { addView, showEach } from '../showEach';
import { PengGangCard } from './PengGangCard';

const PITCH = 8.5;

/** The melds of one seat. A new one is called out. */
export class PengGangList extends Component {
  static override readonly nodeType = Node3D;

  // Linked by the scene.
  cardPrefab!: Prefab<PengGangCard>;

  readonly curPengGangList: PengGangCard[] = [];
  /** What lies there when the player comes is not new. */
  lastPengGangLength = Infinity;

  bindData({ dir, num, pengGangList: melds }: SeatDataWrapper): void {
    // The first record is silent, since no length exceeds or equals Infinity. Only the last meld
    // is called, even if several arrive at once.
    if (melds.length > this.lastPengGangLength) this.#announce(melds[melds.length - 1], dir);
    else if (melds.length === this.lastPengGangLength && this.#isExtended(melds)) announceKong(dir);
    this.lastPengGangLength = melds.length;
    // Must come after the comparison above: drawing overwrites the data and type that #isExtended
    // looks up.
    this.refresh(melds, num);
  }

  refresh(melds: readonly RoomCmd.PengGangData[], owner: number): void {
    showEach(
      this.curPengGangList,
      melds,
      () => this.createPrefab(),
      (group, meld, i) => {
        // Melds lie at x = 0, 8.5, 17 and so on, in the order of the record.
        group.node.position = { x: PITCH * i, y: 0, z: 0 };
        group.bindData(meld, owner);
      },
    );
  }

  createPrefab(): PengGangCard {
    return addView(this.cardPrefab, PengGangCard, this.node);
  }

  isPeng(type: number): boolean {
    return type === PengGangType.PENG;
  }

  handleShowChoosen(code: number): void {
    for (const group of this.curPengGangList) group.handleShowChoosen(code);
  }

  #announce({ type }: RoomCmd.PengGangData, direction: DirectionEnum): void {
    if (!this.isPeng(type)) {
      announceKong(direction);
      return;
    }
    call(TableEffectTypeEnum.PENG, AudioNameEnum.PENG, direction);
    appContext.audioManager.setAudioWityEnum(AudioEnum.PENG_EFFECT);
  }

  /** A pung that lies here has become a kong. */
  #isExtended(melds: readonly RoomCmd.PengGangData[]): boolean {
    return melds.some(({ card, type }) => {
      // A hidden group keeps the meld it was last bound to, so only active ones count.
      const known = this.curPengGangList.find(({ node, data }) => node.active && data?.card === card);
      // With a pung of 15 on display, an added kong of 15 gives true. Once that is drawn, the
      // known type equals the new one and the same record stays silent.
      return type === PengGangType.PENG_HOU_GANG && known !== undefined && known.type !== type;
    });
  }
}

function announceKong(direction: DirectionEnum): void {
  call(TableEffectTypeEnum.XIA_YU, AudioNameEnum.GANG, direction);
}

function call(effect: TableEffectTypeEnum, voice: string, direction: DirectionEnum): void {
  appContext.listenerMgr.trigger(GameListenerEnum.PLAY_GAME_2D_EFFECT, effect, direction);
  // The voice still plays when no user is found for the direction, with SexEnum.NAN as the sex.
  const sex = gameContext.gameDataHelper.getUserByDir(direction)?.sex ?? SexEnum.NAN;
  appContext.audioManager.playAudioEffect(voice, sex as SexEnum);
}
