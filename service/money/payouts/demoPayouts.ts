import type { Payout } from '@/contract/earnings';
import { demoId } from '../../frame/ids';
import { personBy } from '../../world/access';
import { moment } from '../../world/clock';
import { personId } from '../../world/people';
import type { Person } from '../../world/Person';
import type { World } from '../../world/World';
import type { StoredLine } from '../ledger';
import { payoutAccountOf } from './payoutAccount';

type Run = [days: number, status: Payout['status'], late?: boolean];

/** How many weeks of payouts the busiest creator looks back on. */
export const WEEKS = 24;

/** One run a week. The busiest creator has seen everything that may happen to a payout. */
const LATELY: Run[] = [
  [4, 'failed'],
  [11, 'processing', true],
  [18, 'reversed'],
];
const runsOf = ({ id }: Person): Run[] =>
  id === personId('meera')
    ? Array.from({ length: WEEKS }, (_, week): Run => LATELY[week] ?? [4 + week * 7, 'settled']).toReversed()
    : [[11, 'settled']];

function payoutOf(creator: Person, [days, status, late = false]: Run): NonNullable<StoredLine['payout']> {
  const sentAt = moment(`${days}d 11:00`);
  return {
    id: demoId(`payout ${creator.id} ${days}`),
    status,
    scheduledFor: sentAt,
    sentAt,
    utr: `HDFCN5202${String(days).padStart(3, '0')}0417${days * 37}`,
    late,
    expectedBy: late ? moment(`${days - 2}d 18:00`) : moment('+5d 18:00', Date.parse(sentAt)),
    paidAt: status === 'settled' ? moment(`${days - 1}d 09:40`) : null,
    returnedAt: status === 'failed' || status === 'reversed' ? moment(`${days - 1}d 10:00`) : null,
    createdAt: moment(`${days}d 06:00`),
    account: payoutAccountOf(creator).account,
  };
}

/** Pays out what each verified creator had at the time of each run; what did not arrive comes back a day later. */
export function payDemoCreators(world: World, sales: StoredLine[]): StoredLine[] {
  const lines = [...sales];
  for (const creatorId of new Set(world.communities.map((each) => each.creatorId))) {
    const creator = personBy(world, creatorId);
    if (!creator.verified) continue;
    const communities = world.communities.filter((each) => each.creatorId === creatorId);
    for (const run of runsOf(creator)) {
      const payout = payoutOf(creator, run);
      for (const { id: communityId } of communities) {
        const due = lines.filter(
          (line) => line.communityId === communityId && !line.paidBy && line.occurredAt < payout.scheduledFor,
        );
        const paise = due.reduce((sum, { availablePaise }) => sum + availablePaise, 0);
        if (paise <= 0) continue;
        for (const line of due) line.paidBy = payout.id;
        lines.push(...payoutLines(communityId, paise, payout));
      }
    }
  }
  return lines;
}

/** What one payout takes out of a community. Where that is below zero, the creator's other earnings make up for it. */
export function payoutLines(
  communityId: string,
  paise: number,
  payout: NonNullable<StoredLine['payout']>,
): StoredLine[] {
  const out: StoredLine = {
    id: demoId(`${payout.id} ${communityId}`),
    kind: 'payout',
    availablePaise: -paise,
    heldPaise: 0,
    grossPaise: 0,
    feePaise: 0,
    hasGst: false,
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
    paidBy: payout.id,
  };
  if (payout.status !== 'reversed' && payout.status !== 'failed') return [out];
  const occurredAt = moment('+1d 10:00', Date.parse(payout.scheduledFor));
  const id = demoId(`${out.id} back`);
  return [out, { ...out, id, kind: 'payout_reversal', availablePaise: paise, occurredAt, paidBy: undefined }];
}
