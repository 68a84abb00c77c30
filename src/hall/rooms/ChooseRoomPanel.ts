import type { UserDailyData } from '../../core/data/UserDailyData';
import { DataEnum } from '../../core/enums/DataEnum';
import { GameModeEnum } from '../../core/enums/GameModeEnum';
import { UIEnum } from '../../core/enums/UIEnum';
import { LoadStatics } from '../../core/LoadStatics';
import { RoomUtil } from '../../core/room/RoomUtil';
import { BaseUI } from '../../core/ui/BaseUI';
import { popUp, runPopUps } from '../../core/ui/popUp';
import { open } from '../../core/ui/views';
import { type Animation, isValid, type Label, type Sprite, type SpriteFrame } from '../../engine';
import { ask } from '../../net/ask';
import type { HallCmd } from '../../net/messages';
import { stored } from '../../net/store';
import { askForDailyGift } from '../../payment/dailyGift/askForDailyGift';
import type { ChooseRoomList } from './ChooseRoomList';
import { ChooseRoomPopUIEnum } from './ChooseRoomPopUIEnum';
import { chooseRoom } from './chooseRoom';

/** Seconds that the panel takes to leave. */
const WAY_OUT = 0.5;

/** The modes that have rooms to choose from, in the order of their signs. */
const modes: readonly number[] = [
  GameModeEnum.XUE_LIU_CHENG_HE,
  GameModeEnum.LIU_GE_HONG_ZHONG,
  GameModeEnum.WU_HONG_ZHONG,
];

type Call = (value?: unknown) => void;

/** The rooms of the mode that the player has just chosen in the hall. */
export class ChooseRoomPanel extends BaseUI {
  roomList!: ChooseRoomList;
  /** Names the room that a quick start leads to. */
  quickStartLabel!: Label;
  modeTag!: Sprite;
  modeTagFrames: Array<SpriteFrame | null> = [];
  animation!: Animation;

  modelCode: GameModeEnum | 0 = 0;
  /** What pops up by itself, and in which order. */
  uiArray: string[] = [];

  /** Also on return from a view that covered the panel: the player's beans may be others. */
  override onEnable(): void {
    const result = stored<HallCmd.ChoosePlayModeResult>(DataEnum.CHOOSE_PLAY_MODE_RESULT);
    const mode = (result?.playMode?.code ?? 0) as GameModeEnum | 0;
    this.modelCode = mode;
    if (mode === 0 || !modes.includes(mode)) return;
    const rooms = stored<HallCmd.ClassicModeData>(DataEnum.CHOOSE_PLAY_MODE_DATA)?.roomInfo;
    if (!rooms || rooms.length === 0) return;
    const target = RoomUtil.getTargetRoom();
    this.quickStartLabel.string = RoomUtil.getCnName(target) ?? '';
    this.roomList.bindData(rooms, mode, target);
    this.setModeTag(mode);
  }

  override start(): void {
    super.start();
    this.#startPopUps();
  }

  override onShow(): void {
    this.animation.play('ChooseRoomIn');
  }

  override onResume(): void {
    this.animation.play('ChooseRoomIn');
  }

  override exitAnim(): number {
    this.animation.play('ChooseRoomOut');
    return WAY_OUT;
  }

  setModeTag(mode: GameModeEnum): void {
    this.modeTag.frame = this.modeTagFrames[modes.indexOf(mode)] ?? null;
  }

  clickReturn(): void {
    ask(appContext.cmdBuilder.createLeavePlayMode(), DataEnum.LEAVE_PLAY_MODE_RESULT, () =>
      appContext.uiMgr.hideUI(UIEnum.CHOOSE_ROOM),
    );
  }

  clickQuickStart(): void {
    chooseRoom(RoomUtil.getTargetRoom());
  }

  clickRule(): void {
    open(UIEnum.CHOOSE_ROOM_SIMPLE_RULE_DIALOG, [this.modelCode]);
  }

  /** An unknown entry holds up those behind it. */
  getTask(entry: string, goOn: Call, stop: Call): void {
    if (entry === ChooseRoomPopUIEnum.DAILY_GIFT_BAG_DIALOG) this.popDailyGiftDialog(goOn, stop);
    else console.error(`${entry} error!`);
  }

  popDailyGiftDialog(goOn: Call, stop: Call): void {
    if (!isValid(this.node)) {
      stop();
      return;
    }
    const today = stored<UserDailyData>(DataEnum.USER_DAILY_DATA);
    if (!today || today.hasBuyDailyRechargeGift) {
      goOn();
      return;
    }
    askForDailyGift((gift) => popUp(UIEnum.DAILY_GIFT_BAG_DIALOG, [gift], goOn), goOn);
  }

  /** A player who follows a friend's link wants to get to that friend. */
  #startPopUps(): void {
    if (LoadStatics.isFriendUser || LoadStatics.isPoliteInviteUser) return;
    this.uiArray = [...(appContext.configMgr.getUserPopConfigData()?.chooseRoomPopUIQueue ?? [])];
    runPopUps(this, this.uiArray, (entry, goOn, stop) => this.getTask(entry, goOn, stop));
  }
}

declare global {
  interface Views {
    ChooseRoomPanel: ChooseRoomPanel;
  }
}
