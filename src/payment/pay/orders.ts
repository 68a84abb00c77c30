import { LogUtil } from '../../core/log/LogUtil';
import type { UnreceivedCmd } from '../../net/messages';

export interface IOrder {
  orderNo: string;
  /** Fen. */
  totalFee: number;
  /** Set when a friend pays. */
  agentDemandNo?: string;
}

/** The recharge server keeps one open order for each player, and gives it back in place of a new one. */
interface CreatedOrder {
  newOrder: IOrder | null;
  unHandledOrder: IOrder | null;
}

interface CheckedOrder {
  status: number;
  /** The goods that the player can take. */
  unreceivedPropsList: UnreceivedCmd.UnreceivedProps[];
}

interface AgentDemand {
  agentDemandNo: string | null;
  targetUsername: string | null;
  rechargeCode: number;
}

/** Answers carry their record as text. `parse` gives null for anything that is none. */
const record = <T extends object>(missing: T) => ({
  parse(text: unknown): T | null {
    try {
      const value = JSON.parse(text as string);
      if (!value) return null;
      const given = Object.entries(value).filter(([, field]) => field !== null);
      return { ...missing, ...Object.fromEntries(given) };
    } catch (error) {
      LogUtil.error('answer of the recharge server', error);
      return null;
    }
  },
});

const created = record<CreatedOrder>({ newOrder: null, unHandledOrder: null });
const checked = record<CheckedOrder>({ status: 0, unreceivedPropsList: [] });

export const CreateDirectRechageResult = created;
export const IOSCreateOrderResultData = created;
export const CreateAgentRechargeResult = created;
export const CheckDirectRechargeResult = checked;
export const IOSOrderCheckResultData = checked;
export const CheckAgentRechargeResult = checked;
export const CreateAgentRechargeDemandResult = record<AgentDemand>({
  agentDemandNo: null,
  targetUsername: null,
  rechargeCode: 0,
});
