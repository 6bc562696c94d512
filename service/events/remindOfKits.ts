import { everySecond } from '../frame/everySecond';
import { asWritten } from '../frame/words';
import { DAY_MS, hasCome } from '../frame/indiaDays';
import { dayWords } from '../frame/timeWords';
import { notify } from '../people/notifications';
import { whoMay } from '../world/access';
import { takesKit } from './eventView';
import type { StoredTicket } from './StoredEvent';
import { eventsOf } from './storedEvents';

/** The day that was told for each kit: one that goes on another day is news again, and so is one that was booked since. */
const toldOf = new WeakMap<StoredTicket, string>();

/** From 9 am on the day before, until the day is over. */
function isNear(shipBy: string) {
  const morning = Date.parse(`${shipBy}T09:00:00+05:30`) - DAY_MS;
  return Date.now() >= morning && !hasCome(`${shipBy}T23:59:00+05:30`);
}

// From the next day on guests can't cancel for free, as their kit may be on the way: so it has to be.
everySecond((world) => {
  for (const community of world.communities)
    for (const event of eventsOf(community)) {
      const { id, title, status, kitShipBy, tickets } = event;
      if (status !== 'published' || !kitShipBy || !isNear(kitShipBy)) continue;
      const withKit = tickets.filter(
        (ticket) => ticket.status === 'confirmed' && ticket.kitAddress && takesKit(event, ticket),
      );
      if (withKit.every((ticket) => toldOf.get(ticket) === kitShipBy)) continue;
      for (const ticket of withKit) toldOf.set(ticket, kitShipBy);
      const kits = withKit.length;
      const day = dayWords(`${kitShipBy}T12:00:00+05:30`);
      // Only they see the addresses.
      for (const who of whoMay(community, 'orders.manage'))
        notify(world, who, {
          type: 'event.kits_due',
          title: {
            en: kits === 1 ? `1 kit is to be sent by ${day.en}` : `${kits} kits are to be sent by ${day.en}`,
            hi: `${day.hi} तक ${kits} किट भेजनी ${kits === 1 ? 'है' : 'हैं'}`,
          },
          body: asWritten(title),
          communityId: community.id,
          link: `/community/${community.id}/events/manage/${id}/people`,
        });
    }
});
