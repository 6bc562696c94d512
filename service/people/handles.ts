import { keptFor } from '../frame/keptFor';
import { on } from '../frame/on';
import type { Person } from '../world/Person';
import type { World } from '../world/World';

/** People's may have single dots inside, communities' may not. */
const OF_PEOPLE = /^(?=.{3,30}$)[a-z0-9_]+(\.[a-z0-9_]+)*$/;
export const OF_COMMUNITIES = /^[a-z0-9][a-z0-9_]{2,29}$/;

/** First paths of the web site, which would hide a page of that name. */
const RESERVED = new Set(
  `account activity add appearance archived buy calls certificates communities community connected courses create credentials
  creator credits delete devices discover earnings feed gallery growth help hidden home hub inbox invoices join kit language linked lock
  market me messages mine moderation notifications notify open orders paid pay plan plans privacy profile purchases quiet
  reels saved search settings start storage studio subscriptions topics verification verify welcome`.split(
    /\s+/,
  ),
);

/** Links on posters and in chats name them: they go on leading to their person, and to nobody else. */
export const pastHandlesOf = keptFor((_person: Person) => new Set<string>());

const MOST_PAST = 10;

export function takeHandle(person: Person, handle: string) {
  const past = pastHandlesOf(person);
  // Nobody keeps many from others by going through them.
  if (person.handle && past.size < MOST_PAST) past.add(person.handle);
  person.handle = handle;
}

export const goesBy = (person: Person, handle: string) =>
  !!person.handle && (person.handle === handle || pastHandlesOf(person).has(handle));

/** An address that begins with the platform's name passes for its own. */
const isFree = (world: World, me: Person, handle: string) =>
  !RESERVED.has(handle) &&
  (!handle.startsWith('zelmora') || handle === me.handle) &&
  !world.communities.some((community) => community.handle === handle) &&
  !world.people.some((person) => person !== me && goesBy(person, handle));

/** People and communities share one space of addresses. A person's own one is free to them. */
export const canBePerson = (world: World, me: Person, handle: string) =>
  OF_PEOPLE.test(handle) && isFree(world, me, handle);

/** One address cannot lead to two pages: a community does not get the address of its creator's own. */
export const canBeCommunity = (world: World, me: Person, handle: string) =>
  OF_COMMUNITIES.test(handle) && handle !== me.handle && isFree(world, me, handle);

on('GET /v1/me/profile/handle/{handle}/availability', ({ world, me, path }) => ({
  available: canBePerson(world, me, path.handle),
}));

on('GET /v1/communities/handle/{handle}/availability', ({ world, me, path }) => ({
  available: canBeCommunity(world, me, path.handle),
}));
