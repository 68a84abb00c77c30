import { News } from '../../core/data/News';
import type { Cmd } from '../../net/messages';

/** A request whose answer nobody waits for: a list looks in each frame whether it has come. */
export class Inquiry<Reply> {
  readonly #news: News<Reply>;

  constructor(request: Cmd.Packet, dataKey: string) {
    this.#news = new News(dataKey);
    // What an earlier request has left there is no answer.
    this.#news.arrived();
    appContext.networkManager.send(request);
  }

  /** Each answer once, else null. */
  takeReply(): Reply | null {
    return this.#news.arrived() ? this.#news.value : null;
  }
}
