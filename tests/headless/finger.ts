import { Label, type Node, RichText, root } from '../../src/engine';
import { putFingerOn } from '../../src/engine/headless';

/** Whatever can be seen, in the order of drawing. */
const shownNodes = (top: Node = root): Node[] => [...top.walk()].filter((node) => node.activeInHierarchy);

/** The first node of the name that is on the screen, or in a view. */
export const seen = (name: string, view?: string): Node | undefined =>
  shownNodes(view ? seen(view) : root).find((node) => node.name === name);

/** Touches the middle of a node, as a player does: what lies below something else does not feel it. */
export const press = (name: string, view?: string): void => hold(name, view)();

/** Leaves the finger there. Gives back how to lift it. */
export function hold(name: string, view?: string): () => void {
  const node = seen(name, view);
  if (!node) throw new Error(`there is no ${name} to press`);
  return putFingerOn(node);
}

/** All that can be read on the screen. */
export const texts = (): string[] =>
  shownNodes().flatMap((node) => {
    const text = node.getComponent(Label)?.string ?? node.getComponent(RichText)?.string;
    return text ? [String(text)] : [];
  });

/** Whether some text on the screen has these words. */
export const reads = (words: string) => () => texts().some((text) => text.includes(words));
