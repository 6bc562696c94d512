/*
 * Plays past payout runs over the demo's sales, so that the ledger looks as if creators had been
 * paid week by week. For each verified creator it goes through one list of runs, sums what each
 * community had available before the run, and adds a line that takes this sum out. A failed or
 * reversed run adds a second line that brings it back. Each run reads the lines that earlier ones
 * added, so the runs of a list must stand oldest first.
 */
import type { Payout } from '@/contract/earnings';
import { demoId } from '../frame/ids';
import { personBy } from '../world/access';
import { moment } from '../world/clock';
import type { World } from '../world/World';
import type { StoredLine } from './ledger';
import { payoutAccountOf } from './payoutAccount';

/**
 * `days` counts back from now: 25 is the oldest run, 4 the latest.
 */
type Run = [days: number, status: Payout['status'], late?: boolean];

/** One run a week. Between them the creators have seen everything that may happen to a payout. */
const RUNS: Run[][] = [
  [
    [25, 'settled'],
    [18, 'reversed'],
    [11, 'settled'],
    [4, 'processing', true],
  ],
  [
    [25, 'settled'],
    [18, 'failed'],
    [11, 'settled'],
    [4, 'processing'],
  ],
];

/**
 * The id comes from creator and days, so one creator can't have two runs on the same day. A failed
 * run was never sent and has no `utr`. The late run of 4 days ago was expected 2 days ago and is
 * still open; others are expected a day after they were sent.
 */
function payoutOf(creatorId: string, [days, status, late = false]: Run): StoredLine['payout'] {
  const sentAt = moment(`${days}d 11:00`);
  const isSettled = status === 'settled';
  return {
    id: demoId(`payout ${creatorId} ${days}`),
    status,
    scheduledFor: sentAt,
    sentAt: status === 'failed' ? null : sentAt,
    utr: status === 'failed' ? null : `HDFCN5202${days}0417${days * 37}`,
    late,
    expectedBy: late ? moment(`${days - 2}d 18:00`) : moment('+1d 18:00', Date.parse(sentAt)),
    paidAt: isSettled ? moment(`${days - 1}d 09:40`) : null,
    createdAt: moment(`${days}d 06:00`),
    account: null,
  };
}

/** Pays out what each verified creator had at the time of each run; what did not arrive comes back a day later. */
export function payDemoCreators(world: World, sales: StoredLine[]): StoredLine[] {
  // Works on a copy, as lines are added while it runs and the caller's list must stay as it was.
  const lines = [...sales];
  // A creator with several communities is taken once, or each run would be played again for them.
  const creators = [...new Set(world.communities.map(({ creatorId }) => creatorId))];
  for (const [place, creatorId] of creators.entries()) {
    const creator = personBy(world, creatorId);
    if (!creator.verified) continue;
    const communities = world.communities.filter((each) => each.creatorId === creatorId);
    for (const run of RUNS[place % RUNS.length]!) {
      const payout = { ...payoutOf(creatorId, run)!, account: payoutAccountOf(creator).account };
      for (const { id: communityId } of communities) {
        // Lines that earlier runs added count too. After 1,000 paise are reversed 18 days ago,
        // -1,000 and +1,000 cancel out, and the run 11 days ago pays them again.
        const sum = lines
          .filter((line) => line.communityId === communityId && line.occurredAt < payout.scheduledFor)
          .reduce((paise, { availablePaise }) => paise + availablePaise, 0);
        // A sum of zero or less makes no line; a debt stays and lowers what the next run finds.
        if (sum > 0) lines.push(...payoutLines(communityId, sum, payout));
      }
    }
  }
  return lines;
}

function payoutLines(
  communityId: string,
  paise: number,
  payout: NonNullable<StoredLine['payout']>,
): StoredLine[] {
  // One payout may cover several communities: each has a line of its own, and all name the payout
  // in `ofSale`.
  const out: StoredLine = {
    id: demoId(`${payout.id} ${communityId}`),
    kind: 'payout',
    availablePaise: -paise,
    heldPaise: 0,
    grossPaise: 0,
    feePaise: 0,
    holdReason: null,
    feeBps: null,
    storeFeePaise: null,
    storeFeeStore: null,
    gatewayChargePaise: null,
    itemName: null,
    description: null,
    ofOrder: null,
    ofSale: payout.id,
    orderId: null,
    communityId,
    consultSessionId: null,
    payerName: null,
    occurredAt: payout.scheduledFor,
    payout,
  };
  // Only these two bring the money back; a payout that is settled or processing stays taken out.
  if (payout.status !== 'reversed' && payout.status !== 'failed') return [out];
  const occurredAt = moment('+1d 10:00', Date.parse(payout.scheduledFor));
  const id = demoId(`${out.id} back`);
  return [out, { ...out, id, kind: 'payout_reversal', availablePaise: paise, occurredAt }];
}
