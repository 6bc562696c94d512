/*
 * Computes the dashboard after a check-in or its reversal, without changing the one passed in.
 * `checkedIn` moves only together with an attendee's `checkedInAt`, so the count and the list stay
 * in step.
 */
import type { EventAttendee, EventDashboardData } from '@/contract/event';
import type { CheckInResult } from '@/contract/eventTools';

/** The record as it will be if the platform agrees. */
export function markedIn(
  dashboard: EventDashboardData,
  code: string,
  checkedInAt: string,
): EventDashboardData {
  const { attendees, counts } = dashboard;
  const found = attendees.find((each) => each.code === code && !each.checkedInAt);
  // An unknown code, or a guest already in, returns the same object and leaves the count alone.
  if (!found) return dashboard;
  return {
    ...dashboard,
    attendees: attendees.map((each) => (each === found ? { ...each, checkedInAt } : each)),
    counts: { ...counts, checkedIn: counts.checkedIn + 1 },
  };
}

export function markedOut(dashboard: EventDashboardData, ticketId: string): EventDashboardData {
  const { attendees, counts } = dashboard;
  const isIn = (each: EventAttendee) => each.ticketId === ticketId && each.checkedInAt !== null;
  // Without this guard, taking back a check-in twice would lower the count twice.
  if (!attendees.some(isIn)) return dashboard;
  return {
    ...dashboard,
    attendees: attendees.map((each) => (isIn(each) ? { ...each, checkedInAt: null } : each)),
    counts: { ...counts, checkedIn: counts.checkedIn - 1 },
  };
}

/** A ticket that `markedIn` has counted is not counted again. */
export function withCheckIn(
  dashboard: EventDashboardData,
  { attendee, checkedInNow }: CheckInResult,
): EventDashboardData {
  const { attendees, waitlist, counts } = dashboard;
  const isIt = ({ ticketId }: EventAttendee) => ticketId === attendee.ticketId;
  const replaced = (list: EventAttendee[]) => list.map((each) => (isIt(each) ? attendee : each));
  const before = attendees.find(isIt);
  // Looks at the list before replacement. If `markedIn` has raised 4 to 5, `before` already has
  // its time and the count stays 5; if that edit is gone, the count is raised here.
  const isNew = checkedInNow && before && !before.checkedInAt;
  return {
    ...dashboard,
    attendees: replaced(attendees),
    waitlist: replaced(waitlist),
    counts: { ...counts, checkedIn: counts.checkedIn + (isNew ? 1 : 0) },
  };
}
