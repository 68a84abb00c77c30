/** A quick-chat phrase. The speaker's sex suffix is appended to its clip. */
export interface InteractionConfigText {
  code: number;
  msg: string;
  audio: string;
}

/** A prop thrown at another player, with the clip that plays when it lands. */
export interface InteractionConfigAction {
  code: number;
  description: string;
  audio: string;
}

/** The content of `config/interaction`. */
export interface InteractionConfig {
  text: InteractionConfigText[];
  action: InteractionConfigAction[];
}
