/** Rows of text as the phone keeps them. */
export interface Rows {
  getItem: (key: string) => Promise<string | null>;
  multiGet: (keys: string[]) => Promise<readonly (readonly [string, string | null])[]>;
  multiSet: (rows: [string, string][]) => Promise<void>;
  multiRemove: (keys: string[]) => Promise<void>;
}

/** A phone writes rows above 2 MB but cannot read them again, and Hindi takes three bytes a letter. */
const LONGEST = 500_000;
const MARK = 'zelmora.parts:';

const partKeys = (key: string, count: number, from = 0) =>
  Array.from({ length: Math.max(0, count - from) }, (_, n) => `${key}#${from + n}`);

const countIn = (row: string | null) => (row?.startsWith(MARK) ? Number(row.slice(MARK.length)) : 0);

/** An emoji cut in two would be lost: it goes whole into the next part. */
function split(text: string, longest: number) {
  const parts: string[] = [];
  for (let from = 0; from < text.length;) {
    const last = text.charCodeAt(from + longest - 1);
    const to = from + longest - (last >= 0xd800 && last < 0xdc00 ? 1 : 0);
    parts.push(text.slice(from, to));
    from = to;
  }
  return parts;
}

/** Keeps long texts in several rows, and gives them back in one piece. */
export const withLongTexts = (rows: Rows, longest = LONGEST) => ({
  async get(key: string): Promise<string | null> {
    const row = await rows.getItem(key);
    const count = countIn(row);
    if (!count) return row;
    const parts = await rows.multiGet(partKeys(key, count));
    return parts.every(([, part]) => typeof part === 'string')
      ? parts.map(([, part]) => part).join('')
      : null;
  },
  async set(key: string, value: string): Promise<void> {
    const before = countIn(await rows.getItem(key));
    const parts = value.length > longest ? split(value, longest) : [];
    const keys = partKeys(key, parts.length);
    await rows.multiSet([
      [key, parts.length ? MARK + parts.length : value],
      ...parts.map((part, n): [string, string] => [keys[n]!, part]),
    ]);
    const left = partKeys(key, before, parts.length);
    if (left.length) await rows.multiRemove(left);
  },
  async remove(key: string): Promise<void> {
    await rows.multiRemove([key, ...partKeys(key, countIn(await rows.getItem(key)))]);
  },
});
