import type { ShoppingItem } from '@/contract/nichePosts';

import { checkText } from '../frame/checkField';
import { demoId, nextId } from '../frame/ids';
import { keptFor } from '../frame/keptFor';
import { on } from '../frame/on';
import { refuse, refuseFields } from '../frame/Refusal';
import { mayRead, mySide } from '../world/access';
import { personId } from '../world/people';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { StoredMessage } from '../world/StoredMessage';

interface ListedItem extends ShoppingItem {
  /** What the recipe said of it when it was added. */
  line?: string;
}

const linesOf = (payload: StoredMessage['payload']): string[] =>
  Array.isArray(payload?.ingredients) ? payload.ingredients : [];

const shown = (items: ListedItem[]): ShoppingItem[] => items.map(({ line: _line, ...item }) => item);

/** Farhan cooks dal tonight. */
const DAL: [name: string, qty: string | null, checked: boolean][] = [
  ['Toor dal', '1 cup', true],
  ['Onion', '1', true],
  ['Tomatoes', '2', false],
  ['Cumin', '1 tsp', false],
  ['Ghee', null, false],
];

/** By person. */
const listsOf = keptFor(({ handle }: StoredCommunity) => {
  const lists = new Map<string, ListedItem[]>();
  if (handle === 'tadka')
    lists.set(
      personId('farhan'),
      DAL.map(([name, qty, checked]) => ({
        id: demoId(`shopping ${name}`),
        messageId: demoId('post tadka dal'),
        name,
        qty,
        checked,
      })),
    );
  return lists;
});

on('GET /v1/communities/{communityId}/shopping-list', ({ world, me, path }) => ({
  items: shown(listsOf(mySide(world, me, path.communityId)).get(me.id) ?? []),
}));

/**
 * A recipe that is added again replaces what it had put there. In the middle of shopping its ticks stay; once all of it
 * was in the basket, a new shopping begins.
 */
on('POST /v1/communities/{communityId}/shopping-list', ({ world, me, path, body }) => {
  const community = mySide(world, me, path.communityId);
  const messageId = checkText(body, 'messageId');
  const group = community.groups.find(({ messages }) => messages.some(({ id }) => id === messageId));
  if (!group || !mayRead(community, group, me.id))
    refuse(404, 'message.not_found', 'This message is no longer there');
  if (!Array.isArray(body.items))
    refuseFields({ path: ['items'], code: 'invalid_type', message: 'Invalid items' });
  const lists = listsOf(community);
  const list = lists.get(me.id) ?? [];
  const before = list.filter((item) => item.messageId === messageId);
  const goesOn = before.some(({ checked }) => !checked);
  // The app sends each line of the recipe, in its order.
  const lines = linesOf(group.messages.find(({ id }) => id === messageId)!.payload);
  const added = body.items.map((item, at) => {
    const name = checkText(item, 'name', { max: 200 });
    const qty = item.qty ? checkText(item, 'qty', { max: 60 }) : null;
    const isHad = before.some((had) => had.checked && had.name === name && had.qty === qty);
    const line = lines.length === body.items.length ? lines[at] : undefined;
    return { id: nextId(), messageId, name, qty, checked: goesOn && isHad, line };
  });
  const items = [...list.filter((item) => item.messageId !== messageId), ...added];
  lists.set(me.id, items);
  return { items: shown(items) };
});

/**
 * Nobody buys by an amount that its author has corrected: what a recipe says anew is to be bought anew, in the author's
 * words. What was taken off a list stays off, and so does a recipe of which nothing is left there.
 */
export function correctShopping(
  community: StoredCommunity,
  { id, payload }: StoredMessage,
  before: StoredMessage['payload'],
) {
  const [was, now] = [linesOf(before), linesOf(payload)];
  if (was.join('\n') === now.join('\n')) return;
  const lists = listsOf(community);
  for (const [who, list] of lists) {
    const listed = list.filter(({ messageId, line }) => messageId === id && line !== undefined);
    if (!listed.length) continue;
    const items = [...new Set(now)].flatMap((line): ListedItem[] => {
      const same = listed.filter((item) => item.line === line);
      if (same.length || was.includes(line)) return same;
      return [{ id: nextId(), messageId: id, name: line.slice(0, 200), qty: null, checked: false, line }];
    });
    lists.set(who, [...list.filter((item) => !listed.includes(item)), ...items]);
  }
}

on('PATCH /v1/communities/{communityId}/shopping-list/{itemId}', ({ world, me, path, body }) => {
  const items = listsOf(mySide(world, me, path.communityId)).get(me.id) ?? [];
  const item = items.find(({ id }) => id === path.itemId);
  if (!item) return refuse(404, 'shopping.not_found', 'This is no longer there');
  item.checked = body.checked === true;
  return { items: shown(items) };
});

on('DELETE /v1/communities/{communityId}/shopping-list', ({ world, me, path }) => {
  const lists = listsOf(mySide(world, me, path.communityId));
  const items = (lists.get(me.id) ?? []).filter(({ checked }) => !checked);
  lists.set(me.id, items);
  return { items: shown(items) };
});
