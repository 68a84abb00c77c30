/** A player's name in so many characters. An emoji counts as one and is never cut in two. */
export function shortName(name: string, length: number): string {
  const characters = [...name];
  return characters.length > length ? `${characters.slice(0, length).join('')}...` : name;
}
