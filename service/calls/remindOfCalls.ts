/*
 * Looks through the confirmed calls every second and reminds the member and the creator once each
 * when `isDue` says so. The set kept for each booking is what stops the next pass from sending the
 * same reminder again.
 */
import { everySecond } from '../frame/everySecond';
import { keptFor } from '../frame/keptFor';
import { isDue, ringsAhead } from '../people/beforeStart';
import { quietFor } from '../people/quietHours';
import { bookingsOf, type StoredBooking } from './storedCalls';
import { tellOfBooking } from './tellOfBooking';

/** Which side was told, with the time: a call that has moved is another one. */
const toldOf = keptFor((_booking: StoredBooking) => new Set<string>());

everySecond((world) => {
  for (const community of world.communities)
    for (const booking of bookingsOf(community)) {
      const { status, startsAt, createdAt } = booking;
      if (status !== 'confirmed') continue;
      const told = toldOf(booking);
      for (const side of ['member', 'creator'] as const) {
        const key = `${side} ${startsAt}`;
        const reader = side === 'member' ? booking.personId : community.creatorId;
        // Quiet hours belong to the reader, so the two sides of one call may be reminded at
        // different moments.
        const quiet = quietFor(world, community, reader);
        if (told.has(key) || !isDue(startsAt, createdAt, quiet, ringsAhead(booking))) continue;
        told.add(key);
        tellOfBooking(world, community, booking, 'reminder', side);
      }
    }
});
