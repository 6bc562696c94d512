/** An order waits a day for its payment. */
export const HOLD_MS = 86_400_000;

/** Alerts wait until morning: what would end between 10 pm and 8 am in India lasts until 8 am. */
function pastNight(at: number) {
  const sinceTen = (at + 27_000_000) % 86_400_000;
  return at + Math.max(0, 36_000_000 - sinceTen);
}

/**
 * A seat waits a day for its payment, but no more than half of the time until `end`, when nobody gets in any more. Where
 * the morning is too late for the next in line, they are asked at 9 pm, unless the seat came free after 8.
 */
export function seatHeldUntil(now: number, end: number) {
  const half = now + Math.max(900_000, (end - now) / 2);
  const morning = pastNight(half);
  const evening = morning - 39_600_000;
  const isTooLate = morning > half && end - morning < 3_600_000;
  return Math.min(end, now + HOLD_MS, isTooLate && evening - now >= 3_600_000 ? evening : morning);
}

/** A booked call keeps its time for a quarter of an hour until it is paid. */
export const CALL_HOLD_MS = 900_000;

/** Calls take longer than planned, and people are late: who lost the line finds the way back for half an hour more. */
export const CALL_LATE_MS = 1_800_000;

/** So long before an event its guests see the link to join. */
export const LINK_EARLY_MS = 900_000;

/** So long before a tournament its room opens, unless its host has named a time. */
export const ROOM_LEAD_MS = 900_000;

/** The team has this long to answer an appeal; then the platform decides. */
export const APPEAL_MS = 172_800_000;

/** What came by post can be sent back for so many days. */
export const RETURN_DAYS = 7;

/** Finished work counts as accepted after so many days. */
export const ACCEPT_DAYS = 7;

/** What the team has written in a paid chat is its member's, once it has ended so long ago. */
export const isKeptForMember = (endedAt: string | null, now = Date.now()) =>
  endedAt !== null && now - Date.parse(endedAt) > 3_600_000;

/** How long a paid chat can be, in minutes. */
export const CHAT_LENGTHS = [5, 10, 20] as const;

/** Changes to how a person signs in need a proof that is not older than this. */
export const FRESH_MS = 600_000;

/** For so long after midnight, a check-in of a challenge still counts for the day on which it was begun. */
export const CHECKIN_LATE_MS = 3_600_000;

/**
 * One that found no network waits on its phone until the app is opened again, and still counts for its day on the next:
 * who checks in each evening comes back only then.
 */
export const CHECKIN_KEPT_MS = 86_400_000;
