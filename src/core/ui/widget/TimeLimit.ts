import { Component, host, type Label } from '../../../engine';

/**
 * Counts down to the end of an offer and then hides its node. A unit without a label is counted in the next smaller
 * one.
 */
export class TimeLimit extends Component {
  timeLabelD: Label | null = null;
  timeLabelH: Label | null = null;
  timeLabelM: Label | null = null;
  timeLabelS: Label | null = null;
  /** Hundredths of a second, renewed every frame; the others change once a second. */
  millisecondLabel: Label | null = null;

  /** Milliseconds since 1970. */
  endTimestamp = 0;
  timer = 0;

  bindData(endTimestamp: number): void {
    this.endTimestamp = endTimestamp;
    this.#show();
    this.#writeTime();
  }

  override update(dt: number): void {
    this.#show();
    this.timer += dt;
    if (this.timer < 1) return;
    this.timer = 0;
    this.#writeTime();
  }

  get #left(): number {
    return this.endTimestamp - host.now();
  }

  #show(): void {
    const left = this.#left;
    if (this.millisecondLabel) this.millisecondLabel.string = twoDigits(centiseconds(left));
    this.node.active = left > 0;
  }

  #writeTime(): void {
    const { timeLabelD, timeLabelH, timeLabelM, timeLabelS } = this;
    if (!timeLabelM) return;
    const left = this.#left / 1000;
    const days = timeLabelD ? Math.floor(left / 86400) : 0;
    const hours = timeLabelH ? Math.floor(left / 3600) - days * 24 : 0;
    const minutes = Math.floor(left / 60) - days * 1440 - hours * 60;
    if (timeLabelD) timeLabelD.string = String(days);
    if (timeLabelH) timeLabelH.string = twoDigits(hours);
    timeLabelM.string = twoDigits(minutes);
    if (timeLabelS) timeLabelS.string = twoDigits(Math.floor(left % 60));
  }
}

function centiseconds(left: number): number {
  if (left < 100) return left;
  return left < 1000 ? Math.floor(left / 100) : Math.floor((left % 1000) / 10);
}

const twoDigits = (value: number): string => (value < 1 ? '00' : String(value).padStart(2, '0'));
