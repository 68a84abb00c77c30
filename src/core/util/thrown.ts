/** Numbers from 0 to 1 that look thrown; the same seed gives the same ones. */
export function thrown(seed: number): () => number {
  let state = seed;
  return () => {
    state = (Math.imul(state, 1103515245) + 12345) & 0x7fffffff;
    return state / 0x7fffffff;
  };
}
