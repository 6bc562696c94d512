import { isRecord } from './cachedLists';

/** Answers are plain data; anything else (a Map, a date) is taken as it comes. */
const isPlain = (value: unknown): value is Readonly<Record<string, unknown>> =>
  isRecord(value) && Object.getPrototypeOf(value) === Object.prototype;

const idOf = (value: unknown) => (isRecord(value) && typeof value.id === 'string' ? value.id : undefined);

function shareList(before: readonly unknown[], after: readonly unknown[]) {
  const byId = new Map(before.map((row) => [idOf(row), row]));
  const shared = after.map((row, at) => {
    const id = idOf(row);
    return shareRows(id === undefined ? before[at] : byId.get(id), row);
  });
  return shared.length === before.length && shared.every((row, at) => row === before[at]) ? before : shared;
}

function shareFields(before: Readonly<Record<string, unknown>>, after: Readonly<Record<string, unknown>>) {
  const fields = Object.keys(after);
  const shared: Record<string, unknown> = {};
  let same = fields.length === Object.keys(before).length;
  for (const field of fields) {
    shared[field] = shareRows(before[field], after[field]);
    same &&= field in before && shared[field] === before[field];
  }
  return same ? before : shared;
}

/**
 * Keeps the old objects of a new answer wherever nothing changed, so that only changed rows are drawn again.
 * Rows are matched by their id: one new message moves all others down a place and changes none of them.
 */
export function shareRows(before: unknown, after: unknown): unknown {
  if (before === after) return before;
  if (Array.isArray(before) && Array.isArray(after)) return shareList(before, after);
  return isPlain(before) && isPlain(after) ? shareFields(before, after) : after;
}
