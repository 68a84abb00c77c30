import type { UnreceivedCmd } from '../../net/messages';

/**
 * Shows what an order has brought, and calls back for each grant that the player has taken. Where nothing is left to
 * take, the player has found the goods in the hall, which shows all that waits: then it calls back at once.
 */
export function showGoods(grants: UnreceivedCmd.UnreceivedProps[] | null, onTaken: () => void): void {
  if (grants?.length) appContext.queueDialogHelper.showAcqUnreceivedDialogByList(grants, true, onTaken);
  else onTaken();
}
