import { everySecond } from '../frame/everySecond';
import { asWritten } from '../frame/words';
import { DAY_MS, hasCome } from '../frame/indiaDays';
import { notify, whileWaiting } from '../people/notifications';
import { beforeQuiet } from '../people/quietHours';
import { whoMay } from '../world/access';
import { pickupOf } from './eventNews';
import type { StoredEvent } from './StoredEvent';
import { eventsOf } from './storedEvents';

/** The start that was told: an event that moves is news again. */
const toldOf = new WeakMap<StoredEvent, string>();

const isNear = (startsAt: string) =>
  Date.now() >= beforeQuiet(Date.parse(startsAt) - 2 * DAY_MS) && !hasCome(startsAt);

const isWithoutPlace = (event: StoredEvent) =>
  event.status === 'published' && event.kind !== 'online' && !event.location && !pickupOf(event);

// An event may be published before its place is found. Then somebody has to remember it.
everySecond((world) => {
  for (const community of world.communities)
    for (const event of eventsOf(community)) {
      const { id, title, startsAt, tickets } = event;
      if (!isWithoutPlace(event) || toldOf.get(event) === startsAt || !isNear(startsAt)) continue;
      if (!tickets.some(({ status }) => status === 'confirmed')) continue;
      toldOf.set(event, startsAt);
      for (const who of whoMay(community, 'products.manage'))
        notify(world, who, {
          type: 'event.place_missing',
          title: 'Your guests don’t know where to come yet',
          body: asWritten(title),
          communityId: community.id,
          link: `/community/${community.id}/events/manage/${id}/edit`,
          until: whileWaiting(() => isWithoutPlace(event)),
        });
    }
});
