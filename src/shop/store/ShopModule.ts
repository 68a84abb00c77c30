/** The shop's place among the globals that scripts reach. The shop itself does not exist yet. */
export class ShopModule {
  constructor() {
    globalThis.shopModule = this;
  }
}
