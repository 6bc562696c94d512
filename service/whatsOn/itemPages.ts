import type { WhatsOnVisibility } from '@/contract/whatsOn';

import { on } from '../frame/on';
import { refuse } from '../frame/Refusal';
import { forgetReminder, keepReminder } from '../people/reminders';
import { communityBy, mayManage } from '../world/access';
import type { Person } from '../world/Person';
import type { World } from '../world/World';
import { inOrder } from './days';
import { hiddenOf } from './hiddenOf';
import { hostsOf, isListedFor, isTold, type Item, itemsFor, itemsIn, shownIn } from './items';

const MORE = 3;

const gone = () => refuse(404, 'item.not_found', 'This is no longer there');

interface Named {
  kind: string;
  id: string;
}

const named = (items: Item[], { kind, id }: Named) =>
  items.find(({ card }) => card.kind === kind && card.id === id);

on('GET /v1/whats-on/items/{kind}/{id}', ({ world, me, path }) => {
  const all = itemsFor(world, me);
  const { card, detail } = named(all, path) ?? gone();
  const others = all
    .map((item) => item.card)
    .filter(
      (each) => each.community.id === card.community.id && each !== card && !each.locked && isTold(each),
    );
  return {
    card,
    detail: {
      lessons: [],
      itinerary: [],
      going: card.count,
      ...detail,
      more: inOrder(others).slice(0, MORE),
    },
  };
});

on('GET /v1/whats-on/calls/{communityId}', ({ world, me, path }) => {
  const reader = { world, me, community: communityBy(world, path.communityId) };
  if (!isListedFor(reader.community, me)) return gone();
  const calls = shownIn(reader).flatMap(({ card }) => (card.kind === 'slot' ? [card] : []));
  return { ...hostsOf(reader), calls: calls.toSorted((a, b) => a.access.totalPaise - b.access.totalPaise) };
});

function ownItem(world: World, me: Person, path: Named) {
  for (const community of world.communities) {
    const item = named(itemsIn({ world, community, me }), path);
    if (item) return { community: mayManage(world, me, community.id, 'products.manage'), card: item.card };
  }
  return gone();
}

function visibilityOf({ community, card }: ReturnType<typeof ownItem>): WhatsOnVisibility {
  const shown = !hiddenOf(community).has(card.key);
  const listed = community.communityStatus === 'active' && isTold(card);
  return { shown, listed, visible: shown && listed, preview: card };
}

on('GET /v1/whats-on/items/{kind}/{id}/visibility', ({ world, me, path }) =>
  visibilityOf(ownItem(world, me, path)),
);

on('PATCH /v1/whats-on/items/{kind}/{id}/visibility', ({ world, me, path, body }) => {
  const own = ownItem(world, me, path);
  if (typeof body?.shown !== 'boolean') refuse(422, 'validation.failed', 'Something went wrong');
  hiddenOf(own.community)[body.shown ? 'delete' : 'add'](own.card.key);
  return visibilityOf(own);
});

on('POST /v1/whats-on/reminders/{kind}/{id}', ({ world, me, path }) => {
  const { card } = named(itemsFor(world, me), path) ?? gone();
  keepReminder(me, card.kind, card.id, card.community.id);
  return {};
});

on('DELETE /v1/whats-on/reminders/{kind}/{id}', ({ me, path }) => {
  forgetReminder(me, path.kind, path.id);
  return {};
});
