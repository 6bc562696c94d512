import type { CalendarEntry } from '@/contract/calendar';

const PAGES = new Map([
  ['challenge', 'growth/challenges'],
  ['giveaway', 'growth/giveaways'],
  ['event', 'events/manage'],
  ['live', 'live'],
  ['batch', 'batches'],
  ['test', 'tests'],
  ['tournament', 'tournaments'],
  ['task', 'tasks'],
  ['payout', 'earnings/payouts'],
]);

/**
 * The page of what stands in a creator’s calendar; null when it has none. What concerns all their communities opens in
 * the one that they look at.
 */
export function calendarItemHref({ communityId, target, targetId, groupId }: CalendarEntry, here?: string) {
  if (target === 'plan') return '/(app)/growth/plan';
  const community = `/(app)/community/${communityId || here}`;
  if (target === 'group') return groupId ? `${community}/groups/${groupId}` : null;
  if (target === 'queue') return `${community}/growth/social/queue`;
  if (target === 'booking') return `${community}/events/manage/bookings`;
  const page = target && PAGES.get(target);
  return page && targetId ? `${community}/${page}/${targetId}` : null;
}
