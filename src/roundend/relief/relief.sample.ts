/*
 * Gives the gallery one function for each of three relief dialogs, which opens it with made-up
 * data, so they can be looked at without a push from the server. The array passed to open carries
 * that data.
 */
import { BonusCode } from '../../core/enums/BonusCode';
import { BonusGetTypeEnum } from '../../core/enums/BonusGetTypeEnum';
import { UIEnum } from '../../core/enums/UIEnum';
import { open } from '../../core/ui/views';
import { beans } from '../../gallery/sampleGoods';
import type { Samples } from '../../gallery/samples';
import { showTableScene } from '../../gallery/showTableScene';
import { BonusCmd, HallCmd } from '../../net/messages';

export default {
  // Waits for the table scene before opening; the other two samples open at once. The video type
  // selects picture 0 for the button.
  RoomReliefDialog: () =>
    showTableScene().then(() =>
      open(UIEnum.ROOM_RELIEF_DIALOG, [
        BonusCmd.BonusInfo.create({
          code: BonusCode.ROOM_RELIEF_XIN_SHOU,
          type: BonusGetTypeEnum.VEDIO_AD,
          award: [beans(20_000)],
        }),
      ]),
    ),
  BenefitDialog: () =>
    open(UIEnum.BENEFIT_DIALOG, [
      HallCmd.PushHousingReliefFundInfo.create({
        leftCount: 4,
        totalCount: 5,
        moneyLowerLimit: 2000,
        normalAward: [beans(20_000)],
        multiple: 2,
        limitType: BonusGetTypeEnum.VEDIO_AD,
      }),
    ]),
  BankruptcySubsidyDialog: () =>
    open(UIEnum.BANKRUPTCY_SUBSIDY_DIALOG, [{ money: 200_000_000, leftCount: 1 }]),
} satisfies Samples;
