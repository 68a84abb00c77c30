/** Joins the backpack to the client's data and messages, and publishes itself to scripts. */
export class BackpackModule {
  constructor() {
    globalThis.backpackModule = this;
  }
}
