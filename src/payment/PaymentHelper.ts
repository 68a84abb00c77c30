/** Pays for offers through the host. */
export class PaymentHelper {
  /** What the player wanted to buy last. */
  payRechargeCode = 0;
}
