type Call = (() => void) | null;

/** What a `GameLogicTip` shows and does. */
export class GameLogicTipData {
  constructor(
    public text = '',
    /** Seconds until it closes by itself, if it does. */
    public closeTime = 0,
    public isShowButton = true,
    public isShowCloseButton = false,
    public isAutoClose = false,
    public isBlackBackGroud = true,
    /** A touch beside the tip closes it. */
    public iscloseByClickBackGround = false,
    public cancelCallback: Call = null,
    public confirmCallback: Call = null,
    /** For the close button and the background. */
    public closeCallback: Call = null,
    public autoCloseCallback: Call = null,
  ) {}
}
