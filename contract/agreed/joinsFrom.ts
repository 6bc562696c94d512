import type { CallBooking } from '../bookings';

const JOIN_EARLY_MS = 600_000;

/** Calls that the phone has kept for long name no moment. */
export const joinsFrom = ({ joinFrom, startsAt }: CallBooking) =>
  joinFrom ? Date.parse(joinFrom) : Date.parse(startsAt) - JOIN_EARLY_MS;
