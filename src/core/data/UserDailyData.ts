/** The player's flags of the day on this device. */
export class UserDailyData {
  /** The daily gift bag is not offered again today: it was bought, or asking for it failed. */
  hasBuyDailyRechargeGift = false;
  /** Presses on the hall's props button; its red dot shows before the first. */
  hallPropsBtnClickCount = 0;
  /** Presses on the props button of the room choice; its red dots show before the first. */
  chooseRoomPropsBtnClickCount = 0;
}
