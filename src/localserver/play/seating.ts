/*
 * Fills a table with four seats, one for the player and three for bots, each with a freshly made
 * user. The player's coins come from device storage, while a bot's name, coins and portrait are
 * drawn at random.
 */
import { NickNameDataMing, NickNameDataXing } from '../../core/enums/NickNameData';
import { SexEnum } from '../../core/enums/SexEnum';
import { MathUtil } from '../../core/util/MathUtil';
import { UserCmd } from '../../net/messages';
import { LSSeatData } from '../LSSeatData';
import { anyAvatar, avatarAddress } from '../pictures';
import { coinsForRound, keepCoins, OWN_NAME, OWN_NICKNAME } from '../player';

/**
 * The list must not be empty, or the result is undefined in spite of its type.
 */
export const drawFrom = <T>(list: readonly T[]): T => list[MathUtil.randomRangeInt(0, list.length)];

/**
 * Numbers begin at 1, which leaves 0 free to mean no seat, as in keepOpSeat.
 */
const SEATS = [1, 2, 3, 4];

/** The player anywhere, among three bots. The first seat is the banker's. */
export function seatPlayers(): LSSeatData[] {
  const own = drawFrom(SEATS);
  return SEATS.map((num) => {
    const seat = new LSSeatData(num, num === own ? player() : bot());
    seat.isMine = num === own;
    seat.isBanker = num === 1;
    return seat;
  });
}

function player(): UserCmd.User {
  // Written back at once, so that a fallback amount, such as the 10,000 after a loss of
  // everything, is also what storage holds.
  const money = coinsForRound();
  keepCoins(money);
  return UserCmd.User.create({ username: OWN_NAME, nickname: OWN_NICKNAME, money, sex: SexEnum.NAN });
}

function bot(): UserCmd.User {
  const avatar = anyAvatar();
  return UserCmd.User.create({
    username: 'guest',
    nickname: `${drawFrom(NickNameDataXing)}的${drawFrom(NickNameDataMing)}`,
    money: MathUtil.randomRangeInt(10_000_000, 30_000_000),
    // The portraits show men and women in turn, and the voice should fit.
    sex: avatar % 2 === 1 ? SexEnum.NAN : SexEnum.NV,
    headIcon: avatarAddress(avatar),
  });
}
