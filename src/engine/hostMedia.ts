/** What a host has for pictures, letters and sound. */
export interface Media {
  /** A canvas out of sight, to draw textures on. */
  createCanvas(width: number, height: number): HTMLCanvasElement;
  /** A picture of the game's own files, or from the web. With `longest`, no side comes with more pixels than that. */
  loadImage(url: string, longest?: number): Promise<Pixels>;
  /**
   * Decodes a picture beside the game, with premultiplied alpha unless told otherwise, for whoever closes it soon.
   * Undefined for one that must be taken as it is, and absent where the host decodes nothing.
   */
  decode?(picture: Pixels, alpha?: PremultiplyAlpha): Promise<ImageBitmap> | undefined;
  readonly fonts: Fonts;
  /** Null where nothing can be heard. */
  readonly speakers: Speakers | null;
}

/** A decoded picture. Only the drawing libraries know what to do with it, and it need be of no browser's class. */
export type Pixels = HTMLImageElement | HTMLCanvasElement;

export interface Fonts {
  /** Loads a font file. Gives the family under which texts find it: not every host takes the one asked for. */
  add(family: string, url: string): Promise<string>;
  /** For a host that fetches its fonts piece by piece; it calls `renewGlyphs` when one has come. */
  fetchGlyphs?(families: string, text: string): void;
}

export interface Speakers {
  /** Fetches one of the game's sound files. */
  decode(url: string): Promise<AudioBuffer>;
  /** Where sounds go. Null until the host allows any. */
  readonly input: AudioNode | null;
  /** Set by whoever waits for `input`. */
  onUnlocked?: () => void;
  /** Says words with a voice of the device. Where it has none for them, or keeps silent, `otherwise` is called. */
  speak?(words: string, speaker: Speaker, volume: number, otherwise: () => void): void;
}

export interface Speaker {
  /** With its region, as in "zh-CN". */
  language: string;
  pitch: number;
  rate: number;
}
