/** A list that a cached answer holds; lists are never changed in place. */
export type List = readonly unknown[];

type Fields = Readonly<Record<string, unknown>>;

export interface PagedList {
  readonly pages: List;
  readonly pageParams: List;
}

/** Takes one list and the name of the field that holds it, if any; answers it changed or as it was. */
export type ListEdit = (list: List, field?: string) => List;

export const isRecord = (value: unknown): value is Fields =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

export const isPaged = (data: unknown): data is PagedList =>
  isRecord(data) && Array.isArray(data.pages) && Array.isArray(data.pageParams);

/** Runs the edit on a list, or on each list that a record holds. What stays the same stays the same object. */
export function editPage(page: unknown, edit: ListEdit): unknown {
  if (Array.isArray(page)) return edit(page);
  if (!isRecord(page)) return page;
  let changed: Record<string, unknown> | undefined;
  for (const field in page) {
    const list = page[field];
    if (!Array.isArray(list)) continue;
    const next = edit(list, field);
    if (next !== list) (changed ??= { ...page })[field] = next;
  }
  return changed ?? page;
}

/** The same for a whole answer. Of a paged list only the pages in `among` are looked at, when given. */
export function editLists(data: unknown, edit: ListEdit, among?: Iterable<number>): unknown {
  if (!isPaged(data)) return editPage(data, edit);
  let pages: unknown[] | undefined;
  for (const at of among ?? data.pages.keys()) {
    const page = editPage(data.pages[at], edit);
    if (page !== data.pages[at]) (pages ??= data.pages.slice())[at] = page;
  }
  return pages ? { ...data, pages } : data;
}
