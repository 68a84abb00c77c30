import { DataEnum } from '../../core/enums/DataEnum';
import { JinDanFlowEventType } from '../../core/enums/JinDanFlowEventType';
import { UIEnum } from '../../core/enums/UIEnum';
import { UnreceivedPropType } from '../../core/enums/UnreceivedPropType';
import { isQuestionOpen } from '../../core/ui/onTop';
import { contain, isValid } from '../../engine';
import type { UnreceivedCmd } from '../../net/messages';
import { NetTaskHelper } from '../../net/NetTaskHelper';
import { isOk } from '../../net/ResultCode';
import type { AcquireUnreceivedPropsDialog } from './AcquireUnreceivedPropsDialog';
import { beansIn } from './beansIn';
import { QueueDialogWrapper } from './QueueDialogWrapper';

type Grant = UnreceivedCmd.UnreceivedProps;
type Run = () => void;

const DIALOG = UIEnum.ACQUIRE_UNRECEIVED_PROPS_DIALOG;
/** Seconds after which a dialog that has not come is given up. */
const PATIENCE = 20;

const giftTypes: ReadonlySet<number> = new Set(Object.values(UnreceivedPropType));

/** The reward whose turn it is. */
interface Turn {
  entry: QueueDialogWrapper;
  /** What the dialog shows: the entry's own goods, or what a gift held. None while a gift is being opened. */
  grant: Grant | null;
  onConfirmed: Run | null;
  dialog: AcquireUnreceivedPropsDialog | null;
  /** Seconds that the dialog has been asked for. */
  waited: number;
}

/**
 * Shows rewards one after the other, the newest first. The dialog takes the goods from the server when the player
 * confirms it; then comes the next one.
 *
 *     appContext.queueDialogHelper.showAcqUnreceivedDialog(answer.unreceivedProps, () => refresh());
 */
export class QueueDialogHelper {
  queue: QueueDialogWrapper[] = [];
  /** While this is so, rewards wait. */
  isHeldBack: () => boolean = () => false;
  #turn: Turn | null = null;
  readonly #waiting: Run[] = [];

  /** A reward is being shown, or its gift opened: the others wait. */
  get isAwardDialogShow(): boolean {
    return this.#turn !== null;
  }

  /** The seconds until the dialog may confirm itself can stand behind a flag, which means nothing here. */
  showAcqUnreceivedDialog(
    grant: Grant | null | undefined,
    onConfirm: Run | null = null,
    ...options: Array<boolean | number>
  ): void {
    const seconds = options.find((option) => typeof option === 'number') || undefined;
    this.queue.push(new QueueDialogWrapper(grant ?? null, true, onConfirm, seconds));
  }

  /** `onConfirm` is called for each of them. */
  showAcqUnreceivedDialogByList(
    grants: readonly Grant[] | null | undefined,
    directlyReceive = true,
    onConfirm: Run | null = null,
  ): void {
    for (const grant of grants ?? []) {
      this.queue.push(new QueueDialogWrapper(grant, directlyReceive, onConfirm));
    }
  }

  /** Calls back once no reward is left to be shown. */
  whenAllTaken(run: Run): void {
    this.#waiting.push(run);
  }

  update(dt: number): void {
    if (this.#turn) this.#watch(this.#turn, dt);
    if (this.#turn || this.isHeldBack() || isQuestionOpen()) return;
    // Some offers open the dialog by themselves: their reward must not be overwritten.
    if (appContext.uiMgr.isDialogShow(DIALOG)) return;
    const entry = this.queue.pop();
    if (!entry) for (const run of this.#waiting.splice(0)) contain('who waits for the rewards', run);
    // Nothing to show, and nothing that could be confirmed.
    if (!entry?.unreceivedProps) return;
    this.#turn = { entry, grant: null, onConfirmed: null, dialog: null, waited: 0 };
    if (giftTypes.has(entry.unreceivedProps.type)) this.#openGift(this.#turn, entry.unreceivedProps);
    else this.#show(this.#turn, entry.unreceivedProps);
  }

  #show(turn: Turn, grant: Grant, onConfirmed: Run | null = null): void {
    turn.grant = grant;
    turn.onConfirmed = onConfirmed;
    appContext.uiMgr.showUI(DIALOG, (dialog: AcquireUnreceivedPropsDialog) => this.#bind(dialog));
  }

  /** A dialog that was given up may still come: it shows the reward whose turn it is now. */
  #bind(dialog: AcquireUnreceivedPropsDialog): void {
    const turn = this.#turn;
    if (!turn?.grant) {
      appContext.uiMgr.hideUI(DIALOG);
      return;
    }
    turn.dialog = dialog;
    dialog.bindData(turn.grant, () => this.#confirm(turn), turn.entry.autoConfirm);
  }

  #confirm(turn: Turn): void {
    // The same reward may wait several times, put there by others who want to know when the player has it.
    const taken = [turn.entry.unreceivedProps?.id, turn.grant?.id];
    const isTaken = ({ unreceivedProps }: QueueDialogWrapper) => taken.includes(unreceivedProps?.id);
    const callbacks = new Set(
      [turn.entry, ...this.queue.filter(isTaken)].map((entry) => entry.confirmCallback),
    );
    this.queue = this.queue.filter((entry) => entry.unreceivedProps && !isTaken(entry));
    if (this.#turn === turn) this.#turn = null;
    for (const call of callbacks) if (call) contain('callback of a reward', call);
    turn.onConfirmed?.();
  }

  /**
   * The dialog can end without a word: a new panel closes all dialogs, and one that fails to load never comes. Its goods
   * stay with the server; the rewards behind it must not wait for ever.
   */
  #watch(turn: Turn, dt: number): void {
    if (!turn.grant) return;
    turn.waited += dt;
    const { dialog, entry, grant } = turn;
    const isGone = dialog ? !isValid(dialog) : turn.waited > PATIENCE;
    if (!isGone) return;
    this.#turn = null;
    // Somebody has used the dialog for another reward: this one comes again.
    if (dialog && dialog.unreceivedProps !== grant) this.queue.push(entry);
  }

  /** Gifts that were bought earlier are kept closed by the server. */
  #openGift(turn: Turn, gift: Grant): void {
    const payCode = String(appContext.paymentHelper.payRechargeCode);
    appContext.networkManager.send(appContext.cmdBuilder.createUnreceivedPropsExchange(gift.id));
    NetTaskHelper.executeNetTask<UnreceivedCmd.UnreceivedPropsExchangeResult>(
      DataEnum.UNRECEIVED_PROPS_EXCHANGE_RESULT,
      null,
      (answer) => {
        const contents = answer?.unreceivedProps;
        if (!isOk(answer) || !contents) {
          this.#turn = null;
          return;
        }
        this.#show(turn, contents, () => {
          const beans = beansIn(contents.props);
          appContext.statisticsMgr.addGoldEggEventDataToList(payCode, JinDanFlowEventType.RECHARGE, beans);
        });
      },
    );
  }
}
