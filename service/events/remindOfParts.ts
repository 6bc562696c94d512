import { everySecond } from '../frame/everySecond';
import { inRupees } from '../frame/inRupees';
import { DAY_MS, hasCome } from '../frame/indiaDays';
import { takesNoMoney } from '../money/stillPayable';
import { dayWords } from '../frame/timeWords';
import { beforeQuiet } from '../people/quietHours';
import { isLeaving } from '../signIn/enter';
import { isBanned, personBy } from '../world/access';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { World } from '../world/World';
import { waitsForRefund } from './eventView';
import type { StoredEvent, StoredPart, StoredTicket } from './StoredEvent';
import { eventsOf } from './storedEvents';
import { tellGuests } from './tellGuests';

/** The day that was told: a part whose day has moved since is news again. */
const toldOf = new WeakMap<StoredPart, string>();

const isNear = (dueAt: string) => Date.now() >= beforeQuiet(Date.parse(dueAt) - DAY_MS) && !hasCome(dueAt);

/** Who is out can't pay, and who has asked for a refund need not until the hosts have answered. */
export const hearsOfParts = (
  world: World,
  community: StoredCommunity,
  event: StoredEvent,
  ticket: StoredTicket,
) =>
  !isBanned(community, ticket.personId) &&
  !isLeaving(personBy(world, ticket.personId)) &&
  !waitsForRefund(event, ticket);

// Guests were told that they hear of each part before it is due.
everySecond((world) => {
  for (const community of world.communities) {
    if (takesNoMoney(world, community)) continue;
    for (const event of eventsOf(community))
      for (const ticket of event.tickets) {
        const { status, instalments } = ticket;
        if (status !== 'confirmed' || event.status === 'cancelled') continue;
        for (const part of instalments) {
          const { paidAt, dueAt } = part;
          if (paidAt || !isNear(dueAt) || toldOf.get(part) === dueAt) continue;
          if (!hearsOfParts(world, community, event, ticket)) continue;
          // Who books late, or has missed one, owes several at once.
          const together = instalments.filter(
            (each) => !each.paidAt && (each.dueAt === dueAt || hasCome(each.dueAt)),
          );
          for (const each of together) toldOf.set(each, each.dueAt);
          const paise = together.reduce((all, { amountPaise }) => all + amountPaise, 0);
          const [sum, day] = [inRupees(paise), dayWords(dueAt)];
          tellGuests(world, event, [ticket], {
            type: 'event.payment_due',
            title: {
              en: `${sum} for your ticket is due on ${day.en}`,
              hi: `आपके टिकट के ${sum} ${day.hi} तक देने हैं`,
            },
          });
        }
      }
  }
});
