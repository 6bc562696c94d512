import { isRecord, type PagedList } from './cachedLists';

/** Row id to the pages that hold it. The first page is not in it: it changes most and is always looked at. */
type PageIndex = Map<string, readonly number[]>;

const indexes = new WeakMap<PagedList, PageIndex>();

function idsOf(page: unknown): unknown[] {
  const lists = Array.isArray(page)
    ? [page]
    : isRecord(page)
      ? Object.values(page).filter(Array.isArray)
      : [];
  return lists.flatMap((list) => list.map((row: unknown) => (isRecord(row) ? row.id : undefined)));
}

function addIds(index: PageIndex, ids: unknown[], at: number) {
  const here = [at];
  for (const id of ids) {
    if (typeof id !== 'string') continue;
    const known = index.get(id);
    if (!known) index.set(id, here);
    else if (!known.includes(at)) {
      index.set(id, [...known.filter((nth) => nth < at), at, ...known.filter((nth) => nth > at)]);
    }
  }
}

/**
 * The pages of a long list that may hold a row, in order. An event then costs the same in a feed of a
 * thousand pages as in one of ten. A page named here may have lost the row since.
 */
export function pagesWith(data: PagedList, id: string): number[] {
  let index = indexes.get(data);
  if (!index) {
    index = new Map();
    for (let at = 1; at < data.pages.length; at++) addIds(index, idsOf(data.pages[at]), at);
    indexes.set(data, index);
  }
  return data.pages.length ? [0, ...(index.get(id) ?? [])] : [];
}

/** Hands the index of the old list on to the edited one, which has the same number of pages. */
export function carryIndex(from: PagedList, to: PagedList, touched: Iterable<number> = to.pages.keys()) {
  const index = indexes.get(from);
  if (!index) return;
  for (const at of touched) {
    if (at === 0 || from.pages[at] === to.pages[at]) continue;
    const before = idsOf(from.pages[at]);
    const after = idsOf(to.pages[at]);
    if (after.some((id, nth) => id !== before[nth])) addIds(index, after, at);
  }
  indexes.set(to, index);
}
