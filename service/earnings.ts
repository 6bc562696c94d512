/*
 * Works out a creator's earnings from the present prices and members of their groups, for one
 * community or all of them, and not from payments made. Amounts are whole paise.
 */
import type { EarningsSummary } from '@/contract/earnings';
import { on } from './frame/on';
import { refuse } from './frame/Refusal';
import { moment } from './world/clock';
import type { World } from './world/World';

const FEE = 0.1;

/** A month of the paid groups, less the platform's fee. */
function summaryFor(world: World, creatorId: string, communityId?: string): EarningsSummary {
  const salesPaise = world.communities
    .filter(
      (community) => community.creatorId === creatorId && (!communityId || community.id === communityId),
    )
    .flatMap(({ groups }) => groups)
    .reduce((sum, { price, members }) => {
      // Longer terms are spread over their months, and a group without a price counts as zero. Ten
      // members at 299900 paise a quarter give 2999000 / 3, rounded to 999667.
      const months = { month: 1, quarter: 3, year: 12 }[price?.interval ?? 'month'];
      return sum + Math.round(((price?.pricePaise ?? 0) * members.length) / months);
    }, 0);
  // Rounded once, on the sum, and the rest is found by subtraction, so both parts add up again:
  // 999667 splits into 99967 and 899700.
  const feePaise = Math.round(salesPaise * FEE);
  const availablePaise = salesPaise - feePaise;
  return {
    availablePaise,
    heldPaise: 0,
    salesLast30Paise: salesPaise,
    creditsLast30Paise: 0,
    creditsLast30Count: 0,
    feeLast30Paise: feePaise,
    storeFeeLast30Paise: 0,
    gatewayChargeLast30Paise: 0,
    refundsLast30Paise: 0,
    gstLast30Paise: 0,
    earnedLast30Paise: availablePaise,
    payout: {
      state: 'ready',
      nextRunAt: moment('+3d 11:00'),
      nextRunPaise: availablePaise,
      waitingOnVerificationPaise: 0,
    },
    payoutAccount: null,
  };
}

on('GET /v1/me/earnings', ({ world, me, query: { communityId } }) => {
  // Somebody else's community is refused rather than shown as zero.
  if (
    communityId &&
    !world.communities.some(({ id, creatorId }) => id === communityId && creatorId === me.id)
  )
    refuse(403, 'creator.only', 'Only the creator can see this');
  return summaryFor(world, me.id, communityId);
});

on('GET /v1/me/payouts', () => ({ payouts: [], nextCursor: null }));
