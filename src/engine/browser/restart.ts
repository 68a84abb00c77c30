import type { Restart } from '../hostRestart';
import { hasLostModule } from './modules';

/** The page as the server has it now. Null when there is no answer, or somebody else answers, as a hotel's network may. */
async function fetchPage(): Promise<string | null> {
  try {
    const answer = await fetch(location.href, { cache: 'no-store' });
    const page = await answer.text();
    return answer.ok && page.includes('id="game"') ? page : null;
  } catch {
    return null;
  }
}

export const pageRestart: Restart = {
  async needsRestart() {
    const page = await fetchPage();
    const script = document.querySelector('script[type=module]')?.getAttribute('src') ?? '';
    // A new build has a first script of another name, and the files of the old one are gone.
    return page !== null && (hasLostModule || !page.includes(script));
  },

  async restart() {
    if (await fetchPage()) location.reload();
  },
};
