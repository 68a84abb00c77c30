import { BaseCmdHandler } from '../../net/handlers/BaseCmdHandler';
import type { UserCmd } from '../../net/messages';
import { LoadStatics } from '../LoadStatics';
import { countEvent } from './countEvent';
import { QuibEventEnum } from './QuibEventEnum';
import { RoundStatisticsEnum } from './RoundStatisticsEnum';

/** Reports players who have lost all their beans, once for each round of the day. */
export class UserDataHandler extends BaseCmdHandler<UserCmd.User> {
  /** The round of the last report. */
  brokenRound = -1;

  handle(user: UserCmd.User | null): void {
    const round = LoadStatics.todayPlayedRound;
    if (!user || user.money > 0 || round === this.brokenRound) return;
    this.brokenRound = round;
    appContext.statisticsMgr.newUserEvent(RoundStatisticsEnum.ROOM_BANKRUPTCY);
    countEvent(QuibEventEnum.BROKEN);
  }
}
