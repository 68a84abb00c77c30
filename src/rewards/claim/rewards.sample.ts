/*
 * Opens the reward dialog with made-up grants, for the gallery.
 */
import { PropCodeEnum } from '../../core/enums/PropCodeEnum';
import { UIEnum } from '../../core/enums/UIEnum';
import type { Samples } from '../../gallery/samples';
import { UnreceivedCmd } from '../../net/messages';

type Prop = [code: number, count: number, leftTime?: number];

/**
 * Returns a function, so nothing opens until a sample is chosen.
 */
const show =
  (...props: Prop[]) =>
  () => {
    // A prop without `leftTime` gets 0, which means a counted prop without a badge.
    const grant = UnreceivedCmd.UnreceivedProps.create({
      props: props.map(([code, count, leftTime = 0]) => ({ code, count, leftTime })),
    });
    appContext.uiMgr.showUI(UIEnum.ACQUIRE_UNRECEIVED_PROPS_DIALOG, (dialog) => dialog.bindData(grant));
  };

const { GOLDEN_EGG, ZUAN_SHI, CRIT_CARD, SHIELD_CARD, REVIVE_CARD, MAGIC_CARD_30 } = PropCodeEnum;
/**
 * In milliseconds, as `showTimeBadge` expects.
 */
const DAY = 86_400_000;

/**
 * One, three and eight props try the sizes of `EvenRows`: eight need ceil(8 / 5) = 2 rows, so 4
 * columns.
 */
export default {
  AcquireUnreceivedPropsDialog: show([GOLDEN_EGG, 50_000]),
  'AcquireUnreceivedPropsDialog-some': show([GOLDEN_EGG, 1_280_000], [ZUAN_SHI, 60], [CRIT_CARD, 3]),
  'AcquireUnreceivedPropsDialog-many': show(
    [GOLDEN_EGG, 250_000_000],
    [ZUAN_SHI, 328],
    [CRIT_CARD, 3],
    [SHIELD_CARD, 3],
    [REVIVE_CARD, 1],
    [MAGIC_CARD_30, 1],
    [5113, 1, 30 * DAY],
    [4102, 1, -1],
  ),
} satisfies Samples;
