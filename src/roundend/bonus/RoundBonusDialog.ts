import { IncentiveOperateEnum } from '../../core/enums/IncentiveOperateEnum';
import { ClosingDialog } from '../../core/ui/ClosingDialog';
import type { Label, Sprite } from '../../engine';
import type { BonusCmd, Cmd, UnreceivedCmd } from '../../net/messages';
import { type OfferedPoint, showHowEarned, type VideoAndShare } from '../../rewards/earn/OfferedPoint';
import { countRound } from '../settlement/countRound';
import { askForGrant } from './askForGrant';

/** What is reported at one moment: a named event, a behaviour, events of new players, events of the videos. */
export interface Report {
  event: string;
  behaviour?: string;
  rounds: string[];
  videos?: string[];
}

export type BonusReports = Record<'show' | 'click' | 'reward' | 'close', Report>;

/** Beans on top of a round's result, for a video or a share. A claim that fails closes it without a word. */
export abstract class RoundBonusDialog extends ClosingDialog {
  abstract readonly point: OfferedPoint;
  protected abstract readonly reports: BonusReports;
  /** Where the answer to the claim arrives. */
  protected abstract readonly answerKey: string;

  // Linked by the prefab.
  jinDouLabel!: Label;
  receiveButton!: Sprite;
  buttonSpriteFrame: VideoAndShare = [];

  protected abstract createClaim(nonceCode: string): Cmd.Packet;
  /** `goOn` is the reward callback as it was when the player asked for the reward. */
  protected abstract receive(grant: UnreceivedCmd.UnreceivedProps, goOn: (() => void) | null): void;

  /** How this player earns the reward. */
  get acqType(): number {
    return this.point.type;
  }

  set acqType(type: number) {
    this.point.type = type;
  }

  override onShow(): void {
    this.report('show');
  }

  clickReceive(): void {
    if (this.isClosing) return;
    this.report('click');
    this.point.tellHost(IncentiveOperateEnum.CLICK);
    const goOn = this.rewardCallback;
    const onGranted = (grant: UnreceivedCmd.UnreceivedProps) => {
      this.receive(grant, goOn);
      this.closeDialog();
    };
    this.point.earn((nonceCode) =>
      askForGrant(this.createClaim(nonceCode), this.answerKey, onGranted, () => this.closeDialog()),
    );
  }

  clickClose(): void {
    this.report('close');
    this.point.tellHost(IncentiveOperateEnum.CLOSE);
    this.decline();
  }

  protected offer(point: Partial<BonusCmd.BonusInfo>): void {
    this.point.register(point);
    showHowEarned(this.receiveButton, this.buttonSpriteFrame, this.acqType);
    this.point.tellHost(IncentiveOperateEnum.SHOW);
  }

  protected report(moment: keyof BonusReports): void {
    const { event, behaviour, rounds, videos = [] } = this.reports[moment];
    const { statisticsMgr } = appContext;
    statisticsMgr.sendEvent(event);
    if (behaviour) statisticsMgr.addQuibIndividualBehavior(behaviour);
    for (const code of rounds) countRound(code);
    for (const code of videos) statisticsMgr.addQuibVideoDataEvent(code);
  }
}
