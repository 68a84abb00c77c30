declare module '@echogarden/espeak-ng-emscripten' {
  interface SpeechWorker {
    set_voice(name: string): void;
    /** Words a minute. */
    set_rate(rate: number): void;
    get_samplerate(): number;
    /** Calls back with 16-bit samples until `take` returns true. */
    synthesize(text: string, take: (samples: Int16Array | null) => boolean): void;
  }
  export default function start(): Promise<{ eSpeakNGWorker: new () => SpeechWorker }>;
}
