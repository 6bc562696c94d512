/*
 * Splits events into the groups of a hub and picks the courses on offer. Filters and `toSorted`
 * build new arrays, so the lists passed in keep their order.
 */
import type { Course } from '@/contract/courses';
import type { Event } from '@/contract/event';

import { byText } from '@/core/format/byText';
import { salesClosed } from '../states/salesClosed';

const isOnline = ({ kind }: Event) => kind === 'online';

/** `kind` narrows all to events of that kind. */
export function hubLists(all: readonly Event[], kind: string | undefined, now: number) {
  const events = all.filter((event) => !event.archived && (!kind || event.kind === kind));
  const open = events.filter((event) => event.status === 'published' && !salesClosed(event));
  // The first match in the order of `all`, which isn't sorted here, so the caller's order decides.
  // A workshop can be the hero, an online event can't.
  const hero = open.find((event) => !isOnline(event) && Date.parse(event.startsAt) > now);
  // Compared by reference, which works because the hero comes from this same array. Without a hero
  // nothing is dropped.
  const rest = open.filter((event) => event !== hero);
  return {
    hero,
    upcoming: rest
      .filter((event) => event.kind !== 'workshop')
      .toSorted((a, b) => Number(isOnline(a)) - Number(isOnline(b))),
    workshops: rest.filter((event) => event.kind === 'workshop'),
    past: events
      .filter(({ status }) => status === 'completed')
      .toSorted((a, b) => byText(b.startsAt, a.startsAt)),
  };
}

/** What I could still buy, the cheapest first. */
export const courseOffers = (courses: readonly Course[]) =>
  courses
    .flatMap(({ id, title, lessonCount, status, access, price }) =>
      status === 'published' && access.level === 'none' && price
        ? [{ id, title, lessonCount, pricePaise: price.pricePaise }]
        : [],
    )
    .toSorted((a, b) => a.pricePaise - b.pricePaise);
