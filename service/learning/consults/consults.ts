/*
 * Answers what the consult pages of a community read: the offer with its prices and waiting time,
 * chat sessions, kinds of report and report orders. Each route first finds the community through
 * `mySide` or `mayManage`, then reads the stored lists and shapes the rows for the reader. Members
 * get their own sessions and orders, while whoever holds `consult.manage` gets everybody's.
 * Sessions and orders go through `pageOf` once they are filtered or sorted. On load it also adds a
 * rule to `opensFiles`, so that the file of an order opens for the same readers.
 */
import type { ConsultSettings, ReportOrder } from '@/contract/consults';
import { on } from '../../frame/on';
import { refuse } from '../../frame/Refusal';
import { offersOf } from '../../creators/offers';
import { opensFiles } from '../../uploads/storedAssets';
import { may, mayManage, membershipOf, mySide } from '../../world/access';
import type { StoredCommunity } from '../../world/StoredCommunity';
import type { World } from '../../world/World';
import { formFor } from '../intake/storedForms';
import { personIn } from '../personIn';
import {
  consultOfferOf,
  consultSessionsOf,
  PAISE_PER_CREDIT,
  reportOrdersOf,
  reportTypesOf,
  type StoredReportOrder,
} from './storedConsults';

const CHAT_MINUTES = [5, 10, 20];
const MINUTES_FOR_EACH = 5;

const runsConsults = (community: StoredCommunity, personId: string) =>
  may(community, personId, 'consult.manage');

function creatorOf(world: World, community: StoredCommunity) {
  const { name, avatarKey } = personIn(world, community, community.creatorId);
  return { name, avatarKey };
}

/** The cursor is the id of the last row that was read. */
function pageOf<Row extends { id: string }>(
  rows: Row[],
  { limit, cursor }: { limit?: string; cursor?: string },
) {
  // Without a cursor, or with one that matches no row, `findIndex` gives -1 and the slice starts
  // at 0, the first page.
  const rest = rows.slice(rows.findIndex(({ id }) => id === cursor) + 1);
  // A limit that is absent, zero or not a number becomes 20, and the rest is held between 1 and
  // 100: '-5' gives 1 and '500' gives 100.
  const page = rest.slice(0, Math.min(Math.max(Number(limit) || 20, 1), 100));
  return { page, nextCursor: rest.length > page.length ? page.at(-1)!.id : null };
}

on('GET /v1/communities/{communityId}/consult/settings', ({ world, me, path }): ConsultSettings => {
  const community = mySide(world, me, path.communityId);
  const { bookingTypeId, ...offer } = consultOfferOf(community);
  const sessions = consultSessionsOf(community);
  // Requested and active sessions both count towards the wait: 3 of them make 15 minutes.
  const live = sessions.filter(({ status }) => status === 'requested' || status === 'active');
  const stars = sessions.flatMap(({ rating }) => rating?.stars ?? []);
  const chatRatePaise = offer.chatRateCredits * PAISE_PER_CREDIT;
  const paidMinutes = (minutes: number) => {
    // With 90 free seconds, 5 minutes leave 3.5, rounded up to 4 paid ones; a `minMinutes` of 5
    // lifts that to 5. Where the free time covers the whole chat the price is 0, without the
    // minimum.
    const paid = Math.ceil(minutes - offer.freeSeconds / 60);
    return paid > 0 ? Math.max(offer.minMinutes, paid) : 0;
  };
  const call = offersOf(community).bookingTypes.find(({ id }) => id === bookingTypeId);
  return {
    ...offer,
    communityId: community.id,
    chatRatePaise,
    paisePerCredit: PAISE_PER_CREDIT,
    lengths: CHAT_MINUTES.map((minutes) => ({ minutes, pricePaise: paidMinutes(minutes) * chatRatePaise })),
    creator: creatorOf(world, community),
    stats: {
      rating: stars.length > 0 ? stars.reduce((sum, each) => sum + each) / stars.length : null,
      consults: sessions.filter(({ status }) => status === 'ended').length,
      waitMinutes: live.length * MINUTES_FOR_EACH,
      waiting: live.filter(({ status }) => status === 'requested').length,
    },
    myLiveSessionId: live.find(({ personId }) => personId === me.id)?.id ?? null,
    call: call
      ? { bookingTypeId: call.id, durationMinutes: call.durationMinutes, pricePaise: call.pricePaise }
      : null,
  };
});

// Filtered before it is paged, so a cursor is looked up among the rows this reader may see.
on('GET /v1/communities/{communityId}/consult/sessions', ({ world, me, path, query }) => {
  const community = mySide(world, me, path.communityId);
  const isTeam = runsConsults(community, me.id);
  const { page, nextCursor } = pageOf(
    consultSessionsOf(community)
      .filter(({ personId }) => isTeam || personId === me.id)
      .toReversed(),
    query,
  );
  const sessions = page.map(({ personId, earnedPaise, ...session }) => ({
    ...session,
    ...(isTeam && { earnedPaise }),
    creator: creatorOf(world, community),
    member: personIn(world, community, personId),
  }));
  return { sessions, nextCursor };
});

on('GET /v1/communities/{communityId}/report-types', ({ world, me, path }) => {
  const community = mySide(world, me, path.communityId);
  const isTeam = runsConsults(community, me.id);
  // Cancelled and late refunded orders do not count as sold.
  const kept = reportOrdersOf(community).filter(
    ({ status }) => status !== 'cancelled' && status !== 'late_refunded',
  );
  const types = reportTypesOf(community)
    .filter(({ archivedAt }) => isTeam || !archivedAt)
    .map((type) => ({
      ...type,
      intakeFormId: formFor(community, { ownerType: 'report_type', ownerId: type.id })?.id ?? null,
      ...(isTeam && { soldOrders: kept.filter(({ reportType }) => reportType.id === type.id).length }),
    }));
  return { types };
});

const orderView = (
  world: World,
  community: StoredCommunity,
  { personId, ...order }: StoredReportOrder,
): ReportOrder => ({
  ...order,
  member: {
    ...personIn(world, community, personId),
    membershipId: membershipOf(community, personId)?.id ?? null,
  },
});

const isDue = ({ status }: StoredReportOrder) => status === 'awaiting_details' || status === 'in_progress';

/**
 * The route for one order and the rule for files both ask this, so whoever sees an order also
 * opens its file.
 */
const ordersSeenBy = (community: StoredCommunity, readerId: string) =>
  reportOrdersOf(community).filter(
    ({ personId }) => personId === readerId || runsConsults(community, readerId),
  );

on('GET /v1/communities/{communityId}/report-orders', ({ world, me, path, query }) => {
  const community = mayManage(world, me, path.communityId, 'consult.manage');
  // The sort is stable, so each half keeps the reversed order: stored A, B due, C, D due comes out
  // as D, B, C, A.
  const dueFirst = reportOrdersOf(community)
    .toReversed()
    .toSorted((a, b) => Number(isDue(b)) - Number(isDue(a)));
  const { page, nextCursor } = pageOf(dueFirst, query);
  return { orders: page.map((order) => orderView(world, community, order)), nextCursor };
});

on('GET /v1/communities/{communityId}/report-orders/{orderId}', ({ world, me, path }) => {
  const community = mySide(world, me, path.communityId);
  // Somebody else's order is not found either, so the answer does not tell that it exists.
  const order = ordersSeenBy(community, me.id).find(({ id }) => id === path.orderId);
  return order
    ? orderView(world, community, order)
    : refuse(404, 'report.not_found', 'This is no longer there');
});

opensFiles.push((world, personId, asset) =>
  world.communities.some((community) =>
    ordersSeenBy(community, personId).some(({ uploadId }) => uploadId === asset.id),
  ),
);
