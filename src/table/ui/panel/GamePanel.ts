/*
 * Takes new rounds and tables as they arrive and passes them on to the displays that the prefab
 * has linked. Each frame update first follows the round, then the table, and last refreshes the
 * players from what both have left in gameData and tableWrapper. The table also decides which
 * cover lies over it before play: the invitation for friends or the search for players. Apart from
 * that, the panel lets won beans fly to the player's avatar and reports when it is shown and
 * hidden.
 */
import { QuibNewUserEventCodeEnum } from '../../../core/analytics/QuibEventEnum';
import { RoundStatisticsEnum } from '../../../core/analytics/RoundStatisticsEnum';
import { News } from '../../../core/data/News';
import { DataEnum } from '../../../core/enums/DataEnum';
import { DirectionEnum } from '../../../core/enums/DirectionEnum';
import { GameModeEnum } from '../../../core/enums/GameModeEnum';
import { ListenerEnum } from '../../../core/enums/ListenerEnum';
import { RechargeLabelEnum } from '../../../core/enums/RechargeLabelEnum';
import { ServerGameState } from '../../../core/enums/ServerGameState';
import { LoadStatics } from '../../../core/LoadStatics';
import { BaseUI } from '../../../core/ui/BaseUI';
import { EffectTypeEnum } from '../../../core/ui/effect/EffectManager';
import { uiHelper } from '../../../core/ui/uiHelper';
import { type Node, sizeOf, vec3 } from '../../../engine';
import type { RoomCmd } from '../../../net/messages';
import type { GameDataWrapper } from '../../data/GameDataWrapper';
import type { TableWrapper } from '../../data/TableWrapper';
import type { InviteUI } from '../friends/InviteUI';
import { hasRoundTasks } from '../menu/RoundTaskButton';
import type { PlayerInfos } from '../seats/PlayerInfos';
import type { SettleShowUI } from '../seats/SettleShowUI';
import type { DingQueDisplay } from '../sichuan/DingQueDisplay';
import type { FanBeiDisplay } from '../sichuan/FanBeiDisplay';
import type { HuanSanZhangDisplay } from '../sichuan/HuanSanZhangDisplay';
import type { JiaBeiDisplay } from '../sichuan/JiaBeiDisplay';
import type { JiaoHuanPaiDisplay } from '../sichuan/JiaoHuanPaiDisplay';
import type { BiXiaHuShow } from '../status/BiXiaHuShow';
import type { HuaCounter } from '../status/HuaCounter';
import type { LeftCardUI } from '../status/LeftCardUI';
import type { MatchingUI } from '../status/MatchingUI';
import type { TempLeaveUI } from '../status/TempLeaveUI';
import type { TingHintUI } from '../ting/TingHintUI';

/** Beans of a reward fly from here, a little above the middle of the screen. */
const REWARD = vec3(0, 34);

/**
 * What lies over the online table. It hands new records to its displays; those that are not named here look after
 * themselves.
 */
export class GamePanel extends BaseUI {
  // Linked by the prefab; one that is missing is left out.
  leftCardUI: LeftCardUI | null = null;
  tingHintUI: TingHintUI | null = null;
  tempLeaveUI: TempLeaveUI | null = null;
  huaCounter: HuaCounter | null = null;
  settleShowUI: SettleShowUI | null = null;
  biXiaHuShow: BiXiaHuShow | null = null;
  matchingUI: MatchingUI | null = null;
  inviteUI: InviteUI | null = null;
  playerInfos: PlayerInfos | null = null;
  tableInfo: Node | null = null;
  piggyBank: Node | null = null;
  roundTask: Node | null = null;
  /** Where the beans of a reward arrive. */
  playerIconNode: Node | null = null;
  // On the ranked panel, for rounds that begin with questions. No room asks any, and the panel drives none.
  dingQueDisplay: DingQueDisplay | null = null;
  huanSanZhang: HuanSanZhangDisplay | null = null;
  jiaoHuanPai: JiaoHuanPaiDisplay | null = null;
  jiaBeiDisplay: JiaBeiDisplay | null = null;
  fanBeiDisplay: FanBeiDisplay | null = null;

  /**
   * The latest round that was not null. An empty record does not clear it, so it can outlive its
   * round.
   */
  gameData: GameDataWrapper | null = null;
  /**
   * Taken over whenever a table arrives, and null until then. It may be null afterwards too, hence
   * the checks below.
   */
  tableWrapper: TableWrapper | null = null;
  /**
   * This and the next field are handed to News by name in onLoad, so a new name has to be given
   * there as well.
   */
  gameDataRefreshTime = 0;
  tableDataRefreshTime = 0;

  #rounds!: News<GameDataWrapper>;
  #tables!: News<RoomCmd.Table>;
  /**
   * Never asked whether it has arrived: its value is simply read when a table comes.
   */
  #seats!: News<TableWrapper>;

  /**
   * update uses all three without a check, so they must exist before the first frame.
   */
  override onLoad(): void {
    appContext.statisticsMgr.firstRoundSendEvent(RoundStatisticsEnum.ROOM_PANEL_LOAD_SUCCESS);
    this.#rounds = new News<GameDataWrapper>(DataEnum.GAME_DATA_WRAPPER).keptIn(this, 'gameDataRefreshTime');
    this.#tables = new News<RoomCmd.Table>(DataEnum.TABLE).keptIn(this, 'tableDataRefreshTime');
    this.#seats = new News(DataEnum.TABLE_WRAPPER);
  }

  override onShow(): void {
    // Asked each time the panel is shown, because the answer depends on the room and on the
    // settings.
    if (this.roundTask) this.roundTask.active = hasRoundTasks();
    appContext.statisticsMgr.addQuibIndividualBehavior('game_panel_show');
    if (LoadStatics.todayPlayedRound === 1) {
      appContext.statisticsMgr.addQuibNewUserEvent(QuibNewUserEventCodeEnum.SHOW_TABLE_ROUND_1);
    }
  }

  override onHide(): void {
    appContext.statisticsMgr.addQuibIndividualBehavior('game_panel_hide');
  }

  override onEnable(): void {
    appContext.listenerMgr.add(ListenerEnum.GOLDEN_EGG_FLY, this, this.flyBeans);
    // Somebody who has just begun is not sent to another room after each round.
    const settings = appContext.configMgr.getRemoteGameConfigData();
    // This writes into the shared settings, not into a copy. Nothing here sets the switch back, so
    // it stays off after the panel has closed.
    if (settings && LoadStatics.activeLabel === RechargeLabelEnum.NEW_USER) settings.quickStartSwitch = false;
  }

  override onDisable(): void {
    // Removes whatever this panel has registered. onEnable adds the listener again each time;
    // without this, beans could fly twice.
    appContext.listenerMgr.removeAll(this);
    this.unscheduleAll();
  }

  override update(): void {
    // The round goes first: the cover is chosen by its state, so a round and a table that arrive
    // in the same frame already fit together.
    if (this.#rounds.arrived()) this.#followRound(this.#rounds.value);
    if (this.#tables.arrived()) this.#followTable(this.#tables.value);
    // Runs every frame, also without news, and passes null for whatever has not come yet.
    this.playerInfos?.refresh(this.gameData, this.tableWrapper);
  }

  /** Beans that the player has got fly to their avatar. The settlement shows them in its own way. */
  flyBeans(): void {
    const { uiMgr, listenerMgr } = appContext;
    if (uiMgr.isDialogShow(uiHelper.settlement) || uiMgr.isDialogShow(uiHelper.smallSettlement)) return;
    const { parent } = this.node;
    if (!this.playerIconNode || !parent) return;
    // The avatar sits deeper in the tree than the panel. Its world position is brought into the
    // space of the panel's parent, so that the end of the flight is counted as REWARD is.
    const avatar = sizeOf(parent).toLocal(this.playerIconNode.worldPosition);
    // In the order the effect expects: its place, six beans, their directions, where they start
    // and where they end. Spread into the trigger, these become separate arguments.
    const flight = [vec3(), 6, [DirectionEnum.NONE], [REWARD], [avatar]];
    listenerMgr.trigger(ListenerEnum.PLAY_2D_EFFECT, EffectTypeEnum.JIN_DOU_FEI, ...flight);
  }

  #followRound(round: GameDataWrapper | null): void {
    if (!round) return;
    this.gameData = round;
    this.leftCardUI?.updateSelf(round);
    this.tingHintUI?.refresh(round);
    this.tempLeaveUI?.updateSelf(round);
    this.huaCounter?.updateSelf(round);
    this.settleShowUI?.updateSelf(round);
    this.biXiaHuShow?.updateSelf(round);
  }

  #followTable(table: RoomCmd.Table | null): void {
    if (!table) return;
    this.tableWrapper = this.#seats.value;
    // tableWrapper is set above this line, so the players are refreshed in this version too. The
    // covers, the table info, the piggy bank and biXiaHuShow are left as they are.
    if (LoadStatics.isGreenVersion) return;
    this.#chooseCover(table);
    if (this.tableInfo) this.tableInfo.active = !isFriendRoom();
    if (this.piggyBank) this.piggyBank.active = false;
    if (this.tableWrapper) this.biXiaHuShow?.updateTable(this.tableWrapper);
  }

  /** Until a round is played, friends see the invitation and everybody else the search for players. */
  #chooseCover(table: RoomCmd.Table): void {
    const seats = this.tableWrapper;
    if (!seats) return;
    // Without a round the state is undefined, which counts as not being played.
    const isPlaying = isBeingPlayed(this.gameData?.state);
    const isFriends = seats.playMode === GameModeEnum.FRIEND;
    // During play both covers are hidden; otherwise exactly one of the two is wanted. The other is
    // switched off at the same time, in case the mode has changed.
    if (this.inviteUI) this.inviteUI.node.active = !isPlaying && isFriends;
    if (this.matchingUI) this.matchingUI.node.active = !isPlaying && !isFriends;
    // A hidden cover needs no data, and only the one in view is updated.
    if (isPlaying) return;
    if (isFriends) this.inviteUI?.updateInvite(seats);
    else this.matchingUI?.updateSelf(table);
  }
}

/**
 * Does not rely on tableWrapper, which may still be null when the table info is switched.
 */
const isFriendRoom = (): boolean => uiHelper.getPlayMode() === GameModeEnum.FRIEND;

/**
 * Both ends are excluded: DING_QUE itself still shows a cover, and QIANG_GANG_HU shows one again.
 * This compares the numbers of the enum, so their order matters, and a state added between the two
 * counts as play.
 */
const isBeingPlayed = (state: ServerGameState | undefined): boolean =>
  state !== undefined && state > ServerGameState.DING_QUE && state < ServerGameState.QIANG_GANG_HU;

/**
 * Both names stand for the same class; the two prefabs differ just in what is laid out for ranked
 * rooms.
 */
declare global {
  interface Views {
    GamePanel: GamePanel;
    RankGamePanel: GamePanel;
  }
}
