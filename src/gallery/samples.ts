import type { Node } from '../engine';

/**
 * Views and pieces with sample data, by the name under which `/?view=NAME` shows them alone and `npm run shots` takes
 * their picture.
 *
 * To add one, put a file `MailDialog.sample.ts` beside the view:
 *
 *     export default {
 *       MailDialog: () => open(UIEnum.MAIL_DIALOG, [sampleMails]),
 *       'MailDialog-empty': () => appContext.uiMgr.showUI(UIEnum.MAIL_DIALOG),
 *     } satisfies Samples;
 *
 * `appContext` is there with all its managers, but nobody is logged in: what a view reads from a data container, the
 * sample writes into it first. A function may also give a node, which is then shown in the middle of the screen.
 */
export type Samples = Record<string, () => Sample | Promise<Sample>>;
// biome-ignore lint/suspicious/noConfusingVoidType: a sample that opens a view gives nothing
type Sample = Node | void;

const files = import.meta.glob<{ default: Samples }>('../**/*.sample.{ts,tsx}');

export async function loadSamples(): Promise<Samples> {
  const loaded = await Promise.all(Object.values(files).map((load) => load()));
  return Object.assign({}, ...loaded.map((file) => file.default));
}
