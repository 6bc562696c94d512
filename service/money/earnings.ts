/*
 * Sums up a creator's ledger lines for their earnings page, and names unpaid earnings as a reason
 * that stands in the way of closing the account. Both read the same lines through `myLines`.
 * Balances run over all lines, while sales, fees, refunds and tax look at the last 30 days only.
 */
import type { EarningsSummary } from '@/contract/earnings';
import { standsInTheWay } from '../account/standsInTheWay';
import { on } from '../frame/on';
import { moment } from '../world/clock';
import type { Person } from '../world/Person';
import type { World } from '../world/World';
import type { StoredLine } from './ledger';
import { nextRunOf, PAUSE_DAYS, pauseOf, payoutAccountOf } from './payouts/payoutAccount';
import { myLines } from './statement';

/**
 * Null counts as nothing, as store and gateway charges are null on lines that have none.
 */
const sum = (lines: StoredLine[], paiseOf: (line: StoredLine) => number | null) =>
  lines.reduce((total, line) => total + (paiseOf(line) ?? 0), 0);

/** What a creator owes the state out of prices that include 18 %, for what was sold under a GST number. */
const gstIn = (lines: StoredLine[]) =>
  sum(lines, ({ hasGst, grossPaise }) => (hasGst ? Math.round((grossPaise * 18) / 118) : 0));

/**
 * Lines come in already chosen, for one community or for all, and the sums cover just these.
 */
function summaryOf(world: World, me: Person, lines: StoredLine[]): EarningsSummary {
  const since = moment('30d');
  // Picks recent lines by kind. Payouts and adjustments are in none of the sums of 30 days, though
  // they do change the balance.
  const ofLast30 = (...kinds: string[]) =>
    lines.filter((line) => line.occurredAt >= since && kinds.includes(line.kind));
  const credits = ofLast30('credit_spend', 'tip');
  // Refunds belong here with their negative amounts, so that tax and earnings go down with them. A
  // month with more refunds than sales would bring the tax below zero, hence its floor of 0.
  const earned = ofLast30('sale', 'refund', 'credit_spend', 'tip');
  // Taken over all time, since payout lines are negative and leave just what is not paid out yet.
  // It may fall below zero; the next run then shows 0, while the balance itself keeps the debt.
  const availablePaise = sum(lines, (line) => line.availablePaise);
  return {
    availablePaise,
    heldPaise: sum(lines, (line) => line.heldPaise),
    salesLast30Paise: sum(ofLast30('sale'), (line) => line.grossPaise),
    creditsLast30Paise: sum(credits, (line) => line.grossPaise),
    // A chat has a line for each of its minutes.
    creditsLast30Count: new Set(credits.map(({ id, consultSessionId }) => consultSessionId ?? id)).size,
    feeLast30Paise: sum(earned, (line) => line.feePaise),
    storeFeeLast30Paise: sum(earned, (line) => line.storeFeePaise),
    gatewayChargeLast30Paise: sum(earned, (line) => line.gatewayChargePaise),
    refundsLast30Paise: sum(ofLast30('refund'), (line) => -line.grossPaise),
    gstLast30Paise: Math.max(0, gstIn(earned)),
    earnedLast30Paise: sum(earned, (line) => line.availablePaise + line.heldPaise),
    payout: {
      state: pauseOf(me) ? 'paused' : 'ready',
      nextRunAt: nextRunOf(world, me),
      pauseDays: PAUSE_DAYS,
      nextRunPaise: Math.max(0, availablePaise),
      waitingOnVerificationPaise: sum(lines, (line) =>
        line.holdReason === 'unverified' ? line.heldPaise : 0,
      ),
    },
    payoutAccount: payoutAccountOf(me).account,
  };
}

// Without a `communityId` the choice of lines is left to `myLines`.
on('GET /v1/me/earnings', ({ world, me, query: { communityId } }) =>
  summaryOf(world, me, myLines(world, me, communityId)),
);

/** Earnings are still paid out while an account can be taken back. Without somewhere to send them they would be lost. */
standsInTheWay.push((world, me) =>
  world.communities.flatMap(({ id, name, creatorId }) => {
    // An account that has not failed can still receive the money, so the earnings are no obstacle.
    // A missing or failed one lets the check go on.
    const { account } = payoutAccountOf(me);
    if (creatorId !== me.id || (account && account.status !== 'failed')) return [];
    // Held money counts as well: 0 available and 50,000 paise held still stand in the way. Each
    // community is reckoned alone, so a debt in one does not hide earnings in another.
    const paise = sum(myLines(world, me, id), (line) => line.availablePaise + line.heldPaise);
    if (paise <= 0) return [];
    return { kind: 'earned' as const, title: name, detail: null, paise, communityId: id, targetId: id };
  }),
);
