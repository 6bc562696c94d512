const MOST = 8;

/** The answer rows after an edit: while there is room, a free one waits at the end. */
export function pollRows(rows: readonly string[]) {
  const kept = rows.slice(0, MOST);
  return kept.length >= 2 && kept.length < MOST && kept.at(-1)?.trim() ? [...kept, ''] : kept;
}
