/** A row of `config/fan`: a scoring pattern. */
export interface FanConfigData {
  /** The pattern's code, as the servers and the rules number the patterns. */
  type: number;
  name: string;
  /** What the pattern is worth. */
  count: number;
  audio: string;
  anim: string;
  /** Its picture on the round-end screens; empty when it has none. */
  imgName: string;
}
