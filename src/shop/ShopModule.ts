/** Joins the shop to the client's data and messages, and publishes itself to scripts. */
export class ShopModule {
  constructor() {
    globalThis.shopModule = this;
  }
}
