/**
 * Most browsers remember a module that failed to come for the life of the page, and with it all that import it. A
 * plain request they forget. So the files of a module are first fetched into the browser's cache, and imported only
 * when all are there. `vite.config.ts` puts this around every `import()` of the page.
 */

/** `files` are the module's own and those that it imports, by their paths in the build. */
type Importer = (load: () => Promise<unknown>, files?: string[], importerUrl?: string) => Promise<unknown>;

const fetched = new Map<string, Promise<unknown>>();

/** An import has failed though its files had come, as it may where the browser keeps no cache. */
export let hasLostModule = false;

export function fetchingFirst(importer: Importer): Importer {
  return async (load, files = [], importerUrl) => {
    await Promise.all(files.map(fetchOnce));
    return importer(load, files, importerUrl).catch((error) => {
      hasLostModule = true;
      throw error;
    });
  };
}

function fetchOnce(file: string): Promise<unknown> | undefined {
  const url = import.meta.env.BASE_URL + file;
  // What the page names itself has come with it.
  if (document.querySelector(`script[src="${url}"], link[href="${url}"]`)) return undefined;
  const fetching = fetched.get(url) ?? fetchWhole(url);
  fetched.set(url, fetching);
  fetching.catch(() => fetched.delete(url));
  return fetching;
}

async function fetchWhole(url: string): Promise<void> {
  const answer = await fetch(url);
  if (!answer.ok) throw new Error(`${url} answers ${answer.status}`);
  await answer.arrayBuffer();
}
