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
    if (!(await fetchPage())) return false;
    const script = document.querySelector('script[type=module]')?.getAttribute('src') ?? '';
    // The server keeps the files of an old build for a while. They go together, the first script among them.
    const answer = await fetch(script, { method: 'HEAD', cache: 'no-store' }).catch(() => null);
    return hasLostModule || answer?.ok === false;
  },

  async restart() {
    if (await fetchPage()) location.reload();
  },
};
