/** The way into the speakers. Several calls at once would be too loud for them; a single sound stays as it is. */
export function limiterOf(context: BaseAudioContext): AudioNode {
  const limiter = context.createDynamicsCompressor();
  limiter.threshold.value = -3;
  limiter.knee.value = 0;
  limiter.ratio.value = 20;
  limiter.attack.value = 0.002;
  // Browsers make up for what a limiter takes, here by 1.7 dB, and so would raise all that is quiet.
  const gain = context.createGain();
  gain.gain.value = 0.82;
  limiter.connect(gain);
  gain.connect(context.destination);
  return limiter;
}
