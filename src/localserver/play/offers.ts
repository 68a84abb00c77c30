import { OperateEnum } from '../../core/enums/OperateEnum';
import { LogUtil } from '../../core/log/LogUtil';
import { toTingTile } from '../../rules/redDragon';
import type { TingData } from '../../rules/tingList';
import type { OperateData } from '../../table/OperateData';
import type { LSSeatData } from '../LSSeatData';
import { lastTile } from './hand';

const { PENG, GANG, HU, PASS } = OperateEnum;

function offer(seat: LSSeatData, type: OperateEnum, cards: number[], logLine: string): void {
  LogUtil.log(logLine);
  seat.operateList.push({ type, cards });
}

/** Whoever has won cannot decline a further win. */
function offerToPass({ operateList, isHu }: LSSeatData): void {
  if (operateList.some(({ type }) => type !== HU || !isHu)) operateList.push({ type: PASS, cards: [] });
}

/** What a seat may do with the tile that it has drawn. */
export function offerOnDraw(seat: LSSeatData): void {
  const { operationHelper, huHelper } = gameContext;
  const { handCards, pengGangList, queType } = seat;
  const drawn = lastTile(seat);
  const concealed = operationHelper.checkAnGang(handCards, queType);
  seat.operateList = [];
  if (operationHelper.checkPengHouGang(handCards, pengGangList, queType))
    offer(seat, GANG, [drawn], '可碰后杠');
  if (concealed.length > 0) offer(seat, GANG, concealed, '可暗杠');
  if (huHelper.checkHu(handCards, queType)) offer(seat, HU, [drawn], '可自摸');
  offerToPass(seat);
}

/** What a seat may do with another's discard. A hand that has won claims nothing but wins. */
export function offerOnDiscard(seat: LSSeatData, tile: number): void {
  const { operationHelper } = gameContext;
  const { handCards, queType, isHu } = seat;
  seat.operateList = [];
  if (!isHu && operationHelper.checkPeng(handCards, tile, queType)) offer(seat, PENG, [tile], '可碰');
  if (!isHu && operationHelper.checkMingGang(handCards, tile, queType)) offer(seat, GANG, [tile], '可杠');
  if (waitFor(seat, tile)) offer(seat, HU, [tile], '可胡');
  offerToPass(seat);
}

export const waitFor = ({ tingList }: LSSeatData, tile: number): TingData | undefined =>
  tingList.find(({ tingCard }) => tingCard === toTingTile(tile));

export const hasOffers = ({ operateList }: LSSeatData): boolean => operateList.length > 0;

export const offerOf = ({ operateList }: LSSeatData, wanted: OperateEnum): OperateData | undefined =>
  operateList.find(({ type }) => type === wanted);

export function answer(seat: LSSeatData, operation: OperateEnum, tile = 0): void {
  seat.lastOperate = operation;
  seat.lastOperateCard = tile;
}

/** The answer takes up one of the seat's offers. Any other counts as none: it would make a meld out of nothing. */
export const isAnswerOffered = ({ operateList, lastOperate, lastOperateCard }: LSSeatData): boolean =>
  operateList.some(
    ({ type, cards }) => type === lastOperate && (lastOperateCard === 0 || cards.includes(lastOperateCard)),
  );

/** The seat has passed, or said what it does and with which tile. */
export const hasAnswered = (seat: LSSeatData): boolean =>
  isAnswerOffered(seat) && (seat.lastOperate === PASS || seat.lastOperateCard !== 0);
