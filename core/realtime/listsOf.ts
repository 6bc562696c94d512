import type { QueryKey } from '@tanstack/react-query';
import { myCommunitiesKey, myGroupsKey } from '@/core/queries/keys';

type Lists = (communityId?: string | null) => QueryKey[];

/** Lists of my own, and lists of the community, each by the word that its keys begin with. */
const lists =
  (mine: string[], ofCommunity: string[] = []): Lists =>
  (communityId) => [
    ...mine.map((name) => ['me', name]),
    ...(communityId ? ofCommunity.map((name) => ['communities', communityId, name]) : []),
  ];

/** Whatever is bought makes an order, earns the creator something and may open groups. */
const bought = (mine: string[], ofCommunity: string[]) =>
  lists(['orders', 'earnings', 'groups', ...mine], ['orders', 'groups', ...ofCommunity]);

/** A notification of these areas tells that such lists have changed. The area is the first word of its type. */
export const LISTS_OF: Partial<Record<string, Lists>> = {
  community: () => [myCommunitiesKey, myGroupsKey],
  group: lists(['communities', 'groups'], ['groups', 'group-requests']),
  dm: lists(['communities', 'dm-threads'], ['dm']),
  order: bought(['credits'], ['market']),
  event: bought(['event-tickets', 'passes'], ['events']),
  booking: bought(['bookings'], ['bookings']),
  course: (communityId) => [['courses'], ...bought(['courses'], ['courses'])(communityId)],
  subscription: bought(['subscriptions', 'communities'], ['subscriptions']),
  consult: lists(['credits', 'earnings'], ['consult']),
  report: bought([], ['report-orders']),
  batch: bought([], ['batches']),
  work: bought(['work-requests'], ['work']),
  payout: lists(['payouts', 'earnings']),
};
