interface Unit {
  /** The smallest amount written in this unit. */
  from: number;
  /** What one tenth of the unit is worth: amounts show one decimal. */
  tenth: number;
  name: string;
}

const units: readonly Unit[] = [
  { from: 1e8, tenth: 1e7, name: '亿' },
  { from: 1e4, tenth: 1e3, name: '万' },
];

const roomUnits: readonly Unit[] = [
  { from: 1e8, tenth: 1e7, name: '亿' },
  { from: 1e7, tenth: 1e6, name: '千万' },
  { from: 1e4, tenth: 1e3, name: '万' },
  { from: 1e3, tenth: 1e2, name: '千' },
];

/** Cuts, never rounds: nobody is shown more than they have. */
function inUnits(amount: number, choice: readonly Unit[]): [string, string] {
  const size = Math.abs(amount);
  const unit = choice.find(({ from }) => size >= from);
  const figure = unit ? Math.floor(size / unit.tenth) / 10 : size;
  return [`${amount < 0 ? '-' : ''}${figure}`, unit?.name ?? ''];
}

/** Amounts with Chinese units, and work on texts that may be missing. */
export const StringExtension = {
  /** The words "undefined" and "null" come from records that were turned into text too early. */
  validString(value: unknown): value is string {
    return typeof value === 'string' && value !== '' && value !== 'undefined' && value !== 'null';
  },

  /** Fills a placeholder, once. */
  replaceIndicativeString(token: string | null, replacement: string | null, text: string): string {
    if (!token || replacement === null || replacement === undefined) return text;
    // A function, because players' names may hold "$&".
    return text.replace(token, () => replacement);
  },

  /** 12.3万 */
  getCnSimpleNumber(amount: number): string {
    return inUnits(amount, units).join('');
  },

  /** ["12.3", "万"] */
  getCnSimpleNumberSplice(amount: number): [figure: string, unit: string] {
    return inUnits(amount, units);
  },

  /** 5千: the room choice also has units for thousands. */
  getChooseRoomCnSimpleNumber(amount: number): string {
    return inUnits(amount, roomUnits).join('');
  },

  isEqual(a: string | null | undefined, b: string | null | undefined): boolean {
    return Boolean(a && b) && a === b;
  },

  /** An emoji counts as one character and is never cut in two. */
  getSubStrString(text: string, length: number): string {
    const characters = [...text];
    return characters.length > length ? `${characters.slice(0, length).join('')}...` : text;
  },
};
