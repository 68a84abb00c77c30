/** The backpack's place among the globals that scripts reach. The backpack itself does not exist yet. */
export class BackpackModule {
  constructor() {
    globalThis.backpackModule = this;
  }
}
