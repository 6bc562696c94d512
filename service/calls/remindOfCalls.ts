import { everySecond } from '../frame/everySecond';
import { keptFor } from '../frame/keptFor';
import { isDue } from '../people/beforeStart';
import { bookingsOf, type StoredBooking } from './storedCalls';
import { tellOfBooking } from './tellOfBooking';

/** The times of which both sides were told: a call that has moved is another one. */
const toldOf = keptFor((_booking: StoredBooking) => new Set<string>());

everySecond((world) => {
  for (const community of world.communities)
    for (const booking of bookingsOf(community)) {
      const { status, startsAt, createdAt } = booking;
      const told = toldOf(booking);
      if (status !== 'confirmed' || told.has(startsAt) || !isDue(startsAt, createdAt)) continue;
      told.add(startsAt);
      for (const side of ['member', 'creator'] as const)
        tellOfBooking(world, community, booking, 'reminder', side);
    }
});
