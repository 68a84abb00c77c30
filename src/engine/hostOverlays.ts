import type { Color } from './math';

/** What a host shows by its own means, above the game's picture. */
export interface Overlays {
  /** Lets the player type a line. */
  editText(field: TextField): TextEditor;
  /** Missing on hosts without a web view. */
  showPage?(url: string, events: { onLoaded(): void; onError(): void }): Overlay;
  /** Says that the game cannot go on, where it may have nothing to draw with, and starts it anew when told to. */
  offerRestart(text: string): void;
}

/** CSS pixels from the top left of the game's picture. */
export interface Box {
  left: number;
  top: number;
  width: number;
  height: number;
}

export interface Overlay {
  place(box: Box): void;
  close(): void;
}

export interface TextField {
  text: string;
  /** 0 is any. */
  maxLength: number;
  fontFamily: string;
  /** Shares of the box's height, which changes with the window: of the letters, and of the room beside the text. */
  fontSize: number;
  indent: number;
  color: Color;
  onChange(text: string): void;
  /** The player has finished. */
  onEnd(): void;
}

export interface TextEditor extends Overlay {
  /** Whether it shows the text in the box itself, and not on a keyboard. */
  readonly fillsBox: boolean;
  setText(text: string): void;
}
