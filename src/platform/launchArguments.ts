/**
 * The parameters in a page's address. The values stay out of the log: the player's key of the host page is one of
 * them.
 *
 * Names that differ only in case share the value of the first.
 */
export function readLaunchArguments(query: string): Map<string, string | undefined> {
  const args = new Map<string, string | undefined>();
  if (!query.includes('?')) return args;
  const pairs = query
    .slice(1)
    .split('&')
    .map((pair) => /^([^=]*)(?:=(.*))?$/s.exec(pair))
    .filter((pair) => pair !== null);
  for (const [, name] of pairs) {
    const first = pairs.find(([, other, value]) => value !== undefined && isSameName(other, name));
    args.set(name, first && decode(first[2]));
  }
  return args;
}

const pairsOf = (query: string): string[] => query.split(/[?&]+/).filter(Boolean);

const INVITATION = /^inviteCode/i;

/**
 * `?inviteCode=268513` is added by hand, also to an address that has a `?` already, and with a Chinese keyboard's `＝` or
 * `：`. The last one is the newest.
 */
export function invitationIn(query: string): string | null {
  const invitation = pairsOf(query)
    .filter((pair) => INVITATION.test(pair))
    .at(-1);
  return invitation === undefined ? null : decode(invitation.replace(INVITATION, ''));
}

export const withoutInvitation = (query: string): string =>
  pairsOf(query)
    .filter((pair) => !INVITATION.test(pair))
    .join('&');

const isSameName = (a: string, b: string): boolean => a.toLowerCase() === b.toLowerCase();

/** Anybody can write an address: one with a broken escape must not keep the game from starting. */
function decode(value: string): string {
  try {
    return decodeURI(value);
  } catch {
    return value;
  }
}
