/** A claimed group as the rules see it. The records of a table carry more and fit as they are. */
export interface Meld {
  /** One of `PengGangType`. */
  readonly type: number;
  readonly card: number;
}
