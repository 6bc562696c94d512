import { editPage, isRecord, type PagedList } from './cachedLists';

/** Row id to the pages that hold it. The first page is not in it: it changes most and is always looked at. */
type PageIndex = Map<string, readonly number[]>;

const indexes = new WeakMap<PagedList, PageIndex>();

function addPage(index: PageIndex, page: unknown, at: number) {
  const here = [at];
  editPage(page, (list) => {
    for (const row of list) {
      if (!isRecord(row) || typeof row.id !== 'string') continue;
      const known = index.get(row.id);
      if (!known) index.set(row.id, here);
      else if (!known.includes(at)) {
        index.set(row.id, [...known.filter((nth) => nth < at), at, ...known.filter((nth) => nth > at)]);
      }
    }
    return list;
  });
}

/**
 * The pages of a long list that may hold a row, in order. An event then costs the same in a feed of a
 * thousand pages as in one of ten. A page named here may have lost the row since.
 */
export function pagesWith(data: PagedList, id: string): number[] {
  let index = indexes.get(data);
  if (!index) {
    index = new Map();
    for (let at = 1; at < data.pages.length; at++) addPage(index, data.pages[at], at);
    indexes.set(data, index);
  }
  return data.pages.length ? [0, ...(index.get(id) ?? [])] : [];
}

/** Hands the index of the old list on to the edited one, which has the same number of pages. */
export function carryIndex(from: PagedList, to: PagedList) {
  const index = indexes.get(from);
  if (!index) return;
  for (let at = 1; at < to.pages.length; at++) {
    if (from.pages[at] !== to.pages[at]) addPage(index, to.pages[at], at);
  }
  indexes.set(to, index);
}
