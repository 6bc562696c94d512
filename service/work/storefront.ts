/*
 * Tells members what a community offers to make and on what terms, and holds the gate that turns
 * new work away. The menu is worked out anew at each call from settings, styles and requests, so
 * no count of free places is stored that could go stale. mustTakeWork reads that same menu, which
 * keeps its refusals in step with what the page shows. The reads for members go through mySide,
 * while the full list of styles and the raw settings need mustBeStaff.
 */
import { indiaDate } from '@/contract/agreed/indiaDates';
import type { WorkMenu } from '@/contract/work';
import { on } from '../frame/on';
import { refuse } from '../frame/Refusal';
import { isStaff, mustBeStaff, mySide, personBy } from '../world/access';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { World } from '../world/World';
import { requestsOf } from './storedRequests';
import { isAway, offeredStyles, stylesOf, workSettingsOf } from './storedWork';

const monthOf = (time: number) => indiaDate(time).slice(0, 7);

export function workMenuOf(world: World, community: StoredCommunity): WorkMenu {
  const { slotsPerMonth: all, fromPaise, awayUntil, awayNote } = workSettingsOf(community);
  const { verified } = personBy(world, community.creatorId);
  const prices = offeredStyles(community).map(({ pricePaise }) => pricePaise);
  // A request holds a place in the India month of its takenAt, not of its delivery: one first
  // priced on 31 March counts for March even if it is made in April. Cancelling or declining gives
  // the place back.
  const taken = requestsOf(community).filter((request) => {
    const { status, payFirst, paidAt, quotes } = request;
    // An order at a fixed price takes its place when it is paid, any other with its first price: asking is free.
    const takenAt = payFirst ? paidAt : (quotes[0]?.createdAt ?? null);
    return (
      status !== 'cancelled' &&
      status !== 'declined' &&
      takenAt !== null &&
      monthOf(Date.parse(takenAt)) === monthOf(Date.now())
    );
  });
  // With 5 places and 7 taken, left is 0 and not -2, and mustTakeWork tests for exactly 0. Without
  // a monthly limit slots is null. Math.min of no prices would be Infinity, hence the check on
  // length.
  return {
    // Nobody sells before they are verified.
    offered: verified && (prices.length > 0 || fromPaise !== null),
    styleCount: prices.length,
    stylesFromPaise: prices.length > 0 ? Math.min(...prices) : null,
    fromPaise: verified ? fromPaise : null,
    slots: all ? { all, left: Math.max(0, all - taken.length) } : null,
    away: awayUntil && isAway({ awayUntil }) ? { until: awayUntil, note: awayNote } : null,
  };
}

/** While its creator is away or has no place left, new work is neither asked for nor paid at its fixed price. */
export function mustTakeWork(world: World, community: StoredCommunity) {
  const { away, slots } = workMenuOf(world, community);
  if (away) refuse(409, 'work.away', 'The creator is away. Ask again later');
  if (slots?.left === 0) refuse(409, 'work.full', 'All places of this month are taken');
}

on('GET /v1/communities/{communityId}/work-menu', ({ world, me, path }) =>
  workMenuOf(world, mySide(world, me, path.communityId)),
);

on('GET /v1/communities/{communityId}/made-to-order', ({ world, me, path }) => {
  const community = mySide(world, me, path.communityId);
  const { displayName, avatarKey = null } = personBy(world, community.creatorId);
  const { intro, replyDays } = workSettingsOf(community);
  const styles = offeredStyles(community);
  return { ...workMenuOf(world, community), styles, creator: { displayName, avatarKey }, intro, replyDays };
});

on('GET /v1/communities/{communityId}/work-styles', ({ world, me, path }) => ({
  styles: stylesOf(mustBeStaff(world, me, path.communityId)),
}));

// A paused style still answers, so that its page can say so.
on('GET /v1/communities/{communityId}/work-styles/{styleId}', ({ world, me, path }) => {
  // To members a hidden style gives the same 404 as an unknown id; staff still get it.
  const community = mySide(world, me, path.communityId);
  return (
    stylesOf(community).find(
      ({ id, hidden }) => id === path.styleId && (!hidden || isStaff(community, me.id)),
    ) ?? refuse(404, 'item.not_found', 'This is no longer there')
  );
});

on('GET /v1/communities/{communityId}/work-settings', ({ world, me, path }) =>
  workSettingsOf(mustBeStaff(world, me, path.communityId)),
);
