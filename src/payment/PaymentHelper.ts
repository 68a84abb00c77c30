/** Pays for offers through the host. */
export class PaymentHelper {}
