import { promised, runtime } from './runtime';

const fetched = new Map<string, Promise<unknown>>();

/** Makes a file of the package readable. One below `parts/NAME/` lies in the subpackage of that name. */
export async function fetchFile(path: string): Promise<void> {
  const name = /^parts\/([^/]+)\//.exec(path)?.[1];
  if (!name) return;
  const fetching = fetched.get(name) ?? promised((answer) => runtime().loadSubpackage({ name, ...answer }));
  fetched.set(name, fetching);
  try {
    await fetching;
  } catch (error) {
    // What failed is tried again the next time.
    fetched.delete(name);
    throw error;
  }
}
