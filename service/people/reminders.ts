/*
 * Keeps what each person asked to be reminded of, in one map per person that the routes and the
 * exported functions share. A request through remind must first find its target in some community,
 * whose id is stored with it; keepReminder takes that id from its caller and checks nothing.
 * Forgetting needs no target, so it also works for things that are gone.
 */
import type { Reminder } from '@/contract/reminders';
import { eventsOf } from '../events/storedEvents';
import { checkText } from '../frame/checkField';
import { keptFor } from '../frame/keptFor';
import { on } from '../frame/on';
import { refuse } from '../frame/Refusal';
import type { Person } from '../world/Person';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { World } from '../world/World';

/** All that a person wants to be reminded of, wherever they asked for it. */
const keptOf = keptFor((_person: Person) => new Map<string, Reminder>());

const keyOf = (kind: string, targetId: string) => `${kind} ${targetId}`;

export const remindersOf = (me: Person) => [...keptOf(me).values()];

export const isReminded = (me: Person, kind: string, targetId: string) =>
  keptOf(me).has(keyOf(kind, targetId));

/** The things of a community that one can be reminded of; each area adds its own. */
export const remindTargets: ((community: StoredCommunity) => { id: string }[])[] = [
  (community) =>
    eventsOf(community).flatMap((event) => (event.status === 'draft' ? [] : [event, ...event.tiers])),
];

/**
 * The kind plays no part in the search: an id that any area lists is enough, and the first
 * community that has it is taken. Drafts are not listed, so asking for one ends in a 404.
 */
export function remind(world: World, me: Person, kind: string, targetId: string) {
  const community =
    world.communities.find((each) =>
      remindTargets.some((targetsOf) => targetsOf(each).some(({ id }) => id === targetId)),
    ) ?? refuse(404, 'item.not_found', 'This is no longer there');
  keepReminder(me, kind, targetId, community.id);
}

export function keepReminder(me: Person, kind: string, targetId: string, communityId: string) {
  // Asking twice changes nothing, and the first createdAt stays.
  if (isReminded(me, kind, targetId)) return;
  const createdAt = new Date().toISOString();
  keptOf(me).set(keyOf(kind, targetId), { kind, targetId, communityId, createdAt });
}

export const forgetReminder = (me: Person, kind: string, targetId: string) =>
  void keptOf(me).delete(keyOf(kind, targetId));

on('GET /v1/me/reminders', ({ me }) => ({ requests: remindersOf(me) }));

on('PUT /v1/me/reminders/{kind}/{targetId}', ({ world, me, path }) => {
  remind(world, me, checkText(path, 'kind', { max: 40 }), path.targetId);
  return {};
});

on('DELETE /v1/me/reminders/{kind}/{targetId}', ({ me, path }) => {
  forgetReminder(me, path.kind, path.targetId);
  return {};
});
