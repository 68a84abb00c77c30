/*
 * When the node starts, this component runs the tables from `cases` and `fanCases` through three
 * helpers: claims through the operation helper, wins and discards through the hu helper, scores
 * through the fan helper. The two tables without an expected answer, concealed kongs and discards,
 * are logged in full to be read by eye. The others stay silent until an answer differs. The log is
 * the only result.
 */
import { LogUtil } from '../../../core/log/LogUtil';
import { Component } from '../../../engine';
import { CardIndexEnum } from '../../../rules/enums/CardIndexEnum';
import { CardTypeEnum } from '../../../rules/enums/CardTypeEnum';
import { HuTypeEnum } from '../../../rules/enums/HuTypeEnum';
import type { FanInfo } from '../../../rules/fan/FanInfo';
import { readTiles } from '../../../rules/readTiles';
import { toTingTile } from '../../../rules/redDragon';
import { FanHelper } from '../FanHelper';
import { HuHelper } from '../HuHelper';
import { OperationHelper } from '../OperationHelper';
import {
  concealedKongCases,
  discardCases,
  exposedKongCases,
  pungCases,
  winCases,
  type YesOrNoCase,
} from './cases';
import { fanCases } from './fanCases';

/**
 * For developers: on any node of a table, it puts fixed cases to the rules as they are configured, and logs each
 * answer that is not the expected one. Nothing stops at a difference.
 */
export class CardHelpTest extends Component {
  /**
   * The helpers are open fields, so a method can be replaced after construction and before `start`
   * runs, as the test beside this does with `checkPeng` and `checkFan`.
   */
  readonly huHelper = new HuHelper();
  readonly fanHelper = new FanHelper();
  readonly operationHelper = new OperationHelper();

  override start(): void {
    const { operationHelper, huHelper } = this;
    // The arrow looks the method up at each call, so a replaced method is used, and it is called
    // on its helper.
    checkClaims('MingGangLog', exposedKongCases, (...claim) => operationHelper.checkMingGang(...claim));
    // These rows hold no expected answer, so one line is logged for each of them, whatever comes
    // out.
    for (const [text, voidSuit] of concealedKongCases) {
      const hand = readTiles(text);
      LogUtil.log('AnGangLog', hand, operationHelper.checkAnGang(hand, voidSuit), voidSuit);
    }
    checkClaims('PengLog', pungCases, (...claim) => operationHelper.checkPeng(...claim));
    for (const [text, tile, voidSuit, expected] of winCases) {
      const hand = readTiles(text);
      const answer = huHelper.checkHu(hand, voidSuit);
      if (answer !== expected) LogUtil.log(hand, tile, answer, expected);
    }
    for (const fanCase of fanCases) this.#checkFan(fanCase);
    for (const discardCase of discardCases) LogUtil.log(huHelper.getDiscardTingList(...discardCase));
  }

  /**
   * A case passes when the top pattern, the sum and the set of patterns agree; the order of the
   * patterns does not count.
   */
  #checkFan({ hand, tile, melds, voidSuit, expected }: (typeof fanCases)[number]): void {
    // The last argument is the self-drawn flag, which the report repeats as the fixed text
    // `isZimo:false`; change both together.
    const actual = this.fanHelper.checkFan(hand, tile, melds, voidSuit, false);
    if (isSameFan(actual, expected)) return;
    const lines = [
      `cards:${hand.map(tileName)}`,
      `targetNum:${tileName(tile)}`,
      `pengGangList:${JSON.stringify(melds)}`,
      `queType:${nameIn(CardTypeEnum, voidSuit)}`,
      'isZimo:false',
      ...describeFan('actualResult', actual),
      ...describeFan('expectationResult', expected),
    ];
    LogUtil.log(lines.join('\n'));
  }
}

type ClaimCheck = (hand: number[], tile: number, voidSuit: number) => boolean;

function checkClaims(title: string, cases: readonly YesOrNoCase[], check: ClaimCheck): void {
  for (const [text, tile, voidSuit, expected] of cases) {
    const hand = readTiles(text);
    const answer = check(hand, tile, voidSuit);
    if (answer !== expected) LogUtil.log(title, hand, tile, answer, expected, voidSuit);
  }
}

/** Two sums that are no numbers are the same. */
const isSameFan = (a: FanInfo, b: FanInfo): boolean =>
  a.maxFan === b.maxFan && Object.is(a.sum, b.sum) && `${[...a.fanArr].sort()}` === `${[...b.fanArr].sort()}`;

const tileName = (tile: number): string => CardIndexEnum[toTingTile(tile)];

/**
 * Looks a code up by value: the first name with that number wins, and a code without a name gives
 * undefined, which the report prints as it is.
 */
const nameIn = (table: Record<string, number>, code: number): string | undefined =>
  Object.keys(table).find((name) => table[name] === code);

const describeFan = (label: string, { sum, maxFan, fanArr }: FanInfo): string[] => [
  `${label}sum:${sum}`,
  `${label}maxFan:${nameIn(HuTypeEnum, maxFan)}`,
  `${label}fanArr:${fanArr.map((code) => nameIn(HuTypeEnum, code))}`,
];
