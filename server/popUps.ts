import { PopUIEnum as Pop } from '../src/core/enums/PopUIEnum';
import { RechargeLabelEnum } from '../src/core/enums/RechargeLabelEnum';
import type { Settings } from './settings';

/** With more beans than -1, everybody counts as rich and gets the one list. */
const EVERYBODY = { hightJinDou: -1, lowJinDou: -1 };

/** The same from wherever the player comes: what is due once a day is due in the first hall of the day. */
const hall = (hightConfig: Pop[]) => ({
  hallPanelPopUIQueue: { ...EVERYBODY, firstLogin: { hightConfig }, noFirstLogin: { hightConfig } },
  roomReturnHallPopUIQueue: { ...EVERYBODY, hightConfig },
});

/**
 * The hall opens only what holds something for the player: a season's end, the feedback, the day's check-in, and the
 * welcome gift, which ends its queue: it leads a new player to a first table. A prize for rounds follows the round that
 * has earned it, and no more than one offer does: of the settlement's two, one follows a loss and one a win.
 */
function kindQueues(label: RechargeLabelEnum) {
  const isNew = label === RechargeLabelEnum.NEW_USER;
  const ofFirstDays = isNew ? [Pop.NEW_COMER_GIFT, Pop.CHECK_IN] : [Pop.CHECK_IN, Pop.NEW_COMER_GIFT];
  const afterWin =
    label <= RechargeLabelEnum.TODAY_NEW_USER ? Pop.COMPLETE_VICTORY_DIALOG : Pop.LUCKY_CRIT_DIALOG;
  // The round may end before the player has taken the subsidy.
  const afterAny = [Pop.ACQ_ROUND_TASK_AWARD_DIALOG, Pop.BANKRUPTCY_SUBSIDY_DIALOG];
  return {
    ...hall([Pop.SEASON_UPDATE, Pop.HALL_BANKRUPTCY_FEEDBACK_DIALOG, ...ofFirstDays]),
    settlement: [...afterAny, Pop.GAME_WITHOUT_LOSING_DIALOG, afterWin],
    smallSettlement: afterAny,
  };
}

/**
 * The welcome gift ends its queue, so it stands last. Two entries are missing: the award for a visit to the support,
 * which a web page cannot pay out, and the recommendation of other games, of which this server knows none.
 */
const HALL_ENTRIES = [
  Pop.SEASON_UPDATE,
  Pop.COMEBACK_DIALOG,
  Pop.CHECK_IN,
  Pop.DAILY_GIFT_BAG_DIALOG,
  Pop.HALL_BANKRUPTCY_FEEDBACK_DIALOG,
  Pop.HALL_FIRST_RECHARGE_GIFT_DIALOG,
  Pop.LUCKY_TURNTABLE,
  Pop.PIGGY_BANK,
  Pop.MONTH_CARD,
  Pop.BENEFIT_DIALOG,
  Pop.VIP_DIALOG,
  Pop.DAILY_WELFARE,
  Pop.NEW_COMER_GIFT,
];
const OF_BOTH_SETTLEMENTS = [
  Pop.ROOM_RELIEF_DIALOG,
  Pop.BANKRUPTCY_SUBSIDY_DIALOG,
  Pop.GAME_WITHOUT_LOSING_DIALOG,
  Pop.BENEFIT_DIALOG,
  Pop.COMEBACK_DIALOG,
  Pop.BANKRUPTCY_GIFT_BAG_DIALOG,
  Pop.ACQ_ROUND_TASK_AWARD_DIALOG,
  Pop.MAGIC_CARD,
];

const nearlyEveryEntry = {
  ...hall(HALL_ENTRIES),
  settlement: [
    ...OF_BOTH_SETTLEMENTS,
    Pop.COMPLETE_VICTORY_DIALOG,
    Pop.LUCKY_CRIT_DIALOG,
    Pop.SETTLEMENT_CIRT_CARD_DIALOG,
    Pop.SETTLEMENT_SHIELD_CARD_DIALOG,
    Pop.FIRST_RECHARGE_BEANS_DIALOG,
    Pop.FIRST_RECHARGE_PROPS_DIALOG,
  ],
  smallSettlement: [...OF_BOTH_SETTLEMENTS, Pop.SETTLEMENT_REVIVE_CARD_DIALOG],
};

/** What pops up by itself, by the label that the gate login gives the player. Tag B has nearly every entry. */
export function popUpDocument(tag: string, { popUps, isQuiet }: Pick<Settings, 'popUps' | 'isQuiet'>) {
  const queuesOf = (label: RechargeLabelEnum) => ({
    ...(!isQuiet && (tag === 'A' ? kindQueues(label) : nearlyEveryEntry)),
    ...popUps,
  });
  return Object.fromEntries(Object.values(RechargeLabelEnum).map((label) => [label, queuesOf(label)]));
}
