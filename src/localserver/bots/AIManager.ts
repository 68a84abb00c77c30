import type { AI } from './AI';

/** The bots of the round. Their time runs only while a state hands it on. */
export class AIManager {
  #bots: AI[] = [];

  init(): void {
    this.clearAI();
  }

  clearAI(): void {
    this.#bots = [];
  }

  addAI(bot: AI): void {
    this.#bots.push(bot);
  }

  updateSelf(dt: number): void {
    for (const bot of this.#bots) bot.updateSelf(dt);
  }
}
