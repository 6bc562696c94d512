/*
 * Turns the target of a calendar entry into an address within its community, or null when there is
 * nothing to open.
 */
import type { CalendarEntry } from '@/contract/calendar';

const PAGES = new Map([
  ['challenge', 'growth/challenges'],
  ['giveaway', 'growth/giveaways'],
  ['event', 'events/manage'],
  ['live', 'live'],
  ['batch', 'batches'],
  ['course', 'courses'],
  ['test', 'tests'],
]);

/** The page of what a creator’s day brings; null when it has none. */
export function calendarItemHref({ communityId, target, targetId, groupId }: CalendarEntry) {
  const community = `/(app)/community/${communityId}`;
  // Groups are found by groupId and not by targetId.
  if (target === 'group') return groupId ? `${community}/groups/${groupId}` : null;
  if (target === 'reel') return `${community}/reels`;
  if (target === 'queue') return `${community}/growth/social/queue`;
  if (target === 'booking') return `${community}/events/manage/bookings`;
  // These pages need an id: a course without one gives null, not the list of courses.
  const page = target && PAGES.get(target);
  return page && targetId ? `${community}/${page}/${targetId}` : null;
}
