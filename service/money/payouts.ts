/*
 * Reads a person's payouts out of the ledger and serves them in pages. Payout lines are grouped by
 * the payout object itself, so the lines of one payout must share one object, not equal copies.
 */
import type { Payout } from '@/contract/earnings';
import { on } from '../frame/on';
import type { Person } from '../world/Person';
import type { World } from '../world/World';
import { myLines } from './statement';

/** Newest first. Each amount is the sum of its lines in the ledger. */
export function payoutsOf(world: World, me: Person): Payout[] {
  const paid = Map.groupBy(
    myLines(world, me).filter(({ kind }) => kind === 'payout'),
    ({ payout }) => payout!,
  );
  return [...paid]
    .map(([payout, lines]) => ({
      ...payout,
      amountPaise: lines.reduce((sum, { availablePaise }) => sum - availablePaise, 0),
    }))
    .toReversed();
}

on('GET /v1/me/payouts', ({ world, me, query: { cursor, limit } }) => {
  const all = payoutsOf(world, me);
  // A cursor that matches nothing gives -1 + 1 = 0, so the list starts again from the top.
  const from = cursor ? all.findIndex(({ id }) => id === cursor) + 1 : 0;
  const payouts = all.slice(from, from + (Number(limit) || 20));
  const isLast = from + payouts.length >= all.length;
  return { payouts, accountChangePause: null, nextCursor: isLast ? null : (payouts.at(-1)?.id ?? null) };
});
