import type { Payout, PayoutStatement } from '@/contract/earnings';
import { demoId } from '../../frame/ids';
import { on } from '../../frame/on';
import { refuse } from '../../frame/Refusal';
import type { Person } from '../../world/Person';
import type { World } from '../../world/World';
import type { StoredLine } from '../ledger';
import { joinPayouts, myLines } from '../statement';
import { nextRunOf, pauseOf, payoutAccountOf } from './payoutAccount';

const sum = (lines: readonly StoredLine[]) =>
  lines.reduce((paise, { availablePaise }) => paise + availablePaise, 0);

/** What is ready now goes out with the next run. */
export function nextPayout(world: World, me: Person, scheduledFor = nextRunOf(world, me)): Payout[] {
  const { account } = payoutAccountOf(me);
  const amountPaise = sum(myLines(world, me));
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
  const sent = [...paid].map(([payout, own]): Payout => ({ ...payout, amountPaise: -sum(own) }));
  return [...sent, ...nextPayout(world, me)].toReversed();
}

on('GET /v1/me/payouts', ({ world, me, query: { cursor, limit } }) => {
  const all = payoutsOf(world, me);
  const from = cursor ? all.findIndex(({ id }) => id === cursor) + 1 : 0;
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
  const payout = payouts[at] ?? refuse(404, 'payout.not_found', 'This payout does not exist');
  const paidBy = payout.status === 'scheduled' ? undefined : payout.id;
  const lines = joinPayouts(
    myLines(world, me).filter((line) => line.paidBy === paidBy && line.kind !== 'payout'),
  ).filter(({ availablePaise }) => availablePaise !== 0);
  return {
    periodFrom: payouts[at + 1]?.scheduledFor ?? null,
    periodTo: payout.status === 'scheduled' ? payout.createdAt : payout.scheduledFor,
    sales: lines.filter(({ kind }) => kind === 'sale').length,
    lines: lines.map(({ occurredAt, kind, description, itemName, orderId, availablePaise }) => ({
      occurredAt,
      kind,
      description: description ?? itemName,
      orderId,
      amountPaise: availablePaise,
    })),
  };
});
