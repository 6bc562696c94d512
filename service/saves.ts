/*
 * Keeps a list of saved items for each person and serves it in pages. Saving an item again takes
 * out its older entry and puts a new one in front, so a pair of kind and id is in the list once.
 * This also keeps the list in falling order of `savedAt`, which the paging needs.
 */
import type { SavedItem } from '@/contract/saves';
import { keptFor } from './frame/keptFor';
import { on } from './frame/on';
import type { Person } from './world/Person';

/** Newest first. */
const savesOf = keptFor((_person: Person): { items: SavedItem[] } => ({ items: [] }));

const without = (items: SavedItem[], { kind, id }: Pick<SavedItem, 'kind' | 'id'>) =>
  items.filter((item) => item.kind !== kind || item.id !== id);

on('GET /v1/me/saves', ({ me, query }) => {
  const { items } = savesOf(me);
  // ISO times compare as text, so this finds the first item older than `before`. If there is none,
  // -1 gives an empty page.
  const start = query.before ? items.findIndex(({ savedAt }) => savedAt < query.before!) : 0;
  const page = start < 0 ? [] : items.slice(start, start + (Number(query.limit) || 30));
  return {
    items: page,
    nextBefore: page.length && page.at(-1) !== items.at(-1) ? page.at(-1)!.savedAt : null,
  };
});

on('POST /v1/me/saves', ({ me, body: { kind, id } }) => {
  const saves = savesOf(me);
  saves.items = [{ kind, id, savedAt: new Date().toISOString() }, ...without(saves.items, { kind, id })];
  return { saved: true };
});

on('DELETE /v1/me/saves/{kind}/{id}', ({ me, path }) => {
  const saves = savesOf(me);
  saves.items = without(saves.items, path);
  return { saved: false };
});
