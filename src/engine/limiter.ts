/** The way into the speakers. Many effects sound at once, some louder than recorded. */
export function limiterOf(context: BaseAudioContext): AudioNode {
  const limiter = context.createDynamicsCompressor();
  limiter.threshold.value = -8;
  limiter.ratio.value = 12;
  limiter.attack.value = 0.002;
  limiter.connect(context.destination);
  return limiter;
}
