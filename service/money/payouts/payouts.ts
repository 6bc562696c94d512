/*
 * Lists what a person was paid and what comes next, and breaks a payout down into its ledger
 * lines. Past payouts are read from the ledger; the scheduled one is worked out anew on each call
 * and not stored. Both routes build on the same list, and the code that sends a run starts from
 * the same plan, so amount and id agree with what was shown.
 */
import type { Payout, PayoutStatement } from '@/contract/earnings';
import { demoId } from '../../frame/ids';
import { on } from '../../frame/on';
import { refuse } from '../../frame/Refusal';
import { indiaMoment } from '../../frame/indiaDays';
import type { Person } from '../../world/Person';
import type { World } from '../../world/World';
import type { StoredLine } from '../ledger';
import { joinMinutes, joinPayouts, myLines } from '../statement';
import { ordersOf } from '../storedOrders';
import { nextRunOf, pauseOf, payoutAccountOf } from './payoutAccount';

const sum = (lines: readonly StoredLine[]) =>
  lines.reduce((paise, { availablePaise }) => paise + availablePaise, 0);

/** What is ready now goes out with the next run. */
export function nextPayout(world: World, me: Person, scheduledFor = nextRunOf(world, me)): Payout[] {
  const { account } = payoutAccountOf(me);
  // Past payouts count as negative lines, so the sum is what is left: a sale of 500, its payout of
  // -500 and a new sale of 200 give 200.
  const amountPaise = sum(myLines(world, me));
  // A pending account still gets a plan; sending it is what needs a verified one.
  if (!account || account.status === 'failed' || amountPaise <= 0) return [];
  return [
    {
      id: demoId(`payout ${me.id} ${scheduledFor}`),
      amountPaise,
      status: 'scheduled',
      scheduledFor,
      sentAt: null,
      utr: null,
      late: false,
      expectedBy: null,
      paidAt: null,
      returnedAt: null,
      createdAt: new Date().toISOString(),
      account,
    },
  ];
}

/** Newest first. Each amount is the sum of its lines in the ledger. */
export function payoutsOf(world: World, me: Person): Payout[] {
  const lines = myLines(world, me);
  const paid = Map.groupBy(
    lines.filter(({ kind }) => kind === 'payout'),
    ({ payout }) => payout!,
  );
  // Communities with 700 and -100 have payout lines of -700 and +100, so the amount is 600.
  const sent = [...paid].map(([payout, own]): Payout => ({ ...payout, amountPaise: -sum(own) }));
  // The next payout is added last so that reversing puts it first.
  return [...sent, ...nextPayout(world, me)].toReversed();
}

on('GET /v1/me/payouts', ({ world, me, query: { cursor, limit } }) => {
  const all = payoutsOf(world, me);
  const from = cursor ? all.findIndex(({ id }) => id === cursor) + 1 : 0;
  // A limit that is absent, zero or not a number becomes 20.
  const payouts = all.slice(from, from + (Number(limit) || 20));
  const isLast = from + payouts.length >= all.length;
  return {
    payouts,
    accountChangePause: pauseOf(me),
    nextCursor: isLast ? null : (payouts.at(-1)?.id ?? null),
  };
});

on('GET /v1/me/payouts/{payoutId}/statement', ({ world, me, path }): PayoutStatement => {
  const payouts = payoutsOf(world, me);
  const at = payouts.findIndex(({ id }) => id === path.payoutId);
  // An unknown id gives index -1, which holds nothing, so the request is refused.
  const payout = payouts[at] ?? refuse(404, 'payout.not_found', 'This payout does not exist');
  // Lines not paid out yet have no paidBy, so undefined picks what the scheduled payout would
  // take.
  const paidBy = payout.status === 'scheduled' ? undefined : payout.id;
  // A payout's own line bears its id too and would cancel the total, so it is left out.
  const paid = myLines(world, me).filter((line) => line.paidBy === paidBy && line.kind !== 'payout');
  const lines = joinMinutes(joinPayouts(paid)).filter(({ availablePaise }) => availablePaise !== 0);
  const numbers = new Map(ordersOf(world).map(({ id, number }) => [id, number]));
  // The list is newest first, so the next index is the payout before; the oldest has no start.
  return {
    periodFrom: payouts[at + 1]?.scheduledFor ?? null,
    periodTo: payout.status === 'scheduled' ? payout.createdAt : payout.scheduledFor,
    // Of a parcel the money was held first: it comes with its release.
    sales: lines.filter(({ kind, ofOrder }) => kind === 'sale' || (kind === 'release' && ofOrder)).length,
    // Day and number are those of the file with all sales.
    lines: lines.map(({ occurredAt, kind, description, itemName, payerName, ofOrder, availablePaise }) => ({
      occurredAt: indiaMoment(occurredAt),
      kind,
      description: description ?? itemName ?? payerName,
      orderId: (ofOrder && numbers.get(ofOrder)) ?? null,
      amountPaise: availablePaise,
    })),
  };
});
