/*
 * Opens both piggy bank dialogs with made-up data, without asking the server.
 */
import { UIEnum } from '../../core/enums/UIEnum';
import { open } from '../../core/ui/views';
import { beans } from '../../gallery/sampleGoods';
import type { Samples } from '../../gallery/samples';
import { HallCmd } from '../../net/messages';

export default {
  PiggyBankDialog() {
    // Today lacks type 3 and tomorrow type 2, so those slots show as empty.
    const savings = HallCmd.GetPiggyBankInfoResult.create({
      today: [
        { type: 1, reward: beans(123_456) },
        { type: 2, reward: beans(8000), status: 1 },
      ],
      tomorrow: [
        { type: 1, reward: beans(2600) },
        { type: 3, reward: beans(54_000) },
      ],
    });
    // The second argument says the reminder was already offered, so claiming the first slot does
    // not ask for it.
    open(UIEnum.PIGGY_BANK_DIALOG, [savings, true]);
  },
  PiggyBankRuleDialog: () => open(UIEnum.PIGGY_BANK_RULE_DIALOG),
} satisfies Samples;
