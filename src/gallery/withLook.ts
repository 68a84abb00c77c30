import { type Look, loadLook } from '../core/ui/viewBundle';
import type { Samples } from './samples';

/** For samples that build their nodes themselves. A view that is opened by name gets its look from its bundle. */
export function withLook(look: Look, samples: Samples): Samples {
  const entries = Object.entries(samples).map(([name, show]) => [name, () => loadLook(look).then(show)]);
  return Object.fromEntries(entries);
}
