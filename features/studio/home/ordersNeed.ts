import type { OrderLane } from '@/contract/market';
import type { WorkLaneRow } from '@/contract/workRequests';
import type { Strings } from '@/strings/Strings';

interface OrdersAnswer {
  counts: Record<OrderLane, number>;
  returnsToAnswer?: number;
}

/**
 * Reports come first, as their money goes back first. Then what the shop's own page does not name again: a long line is
 * cut at its end.
 */
const LANES = ['reports', 'work', 'refunds', 'reviews', 'checkins', 'new', 'to_ship', 'returns'] as const;

/** A finished piece waits for its buyer until it is paid whole. */
const waitsForMaker = ({ status, balanceDuePaise }: WorkLaneRow) =>
  status !== 'proof_sent' || balanceDuePaise === 0;

interface Waiting {
  /** None for whoever looks after reports alone. */
  parcels?: OrdersAnswer;
  /** Work that is new or being made. */
  work: readonly WorkLaneRow[];
  /** How many are to be written. */
  reports: number;
  /** How much work was sent: whoever pays for a class, a group or a review waits for a word about it. */
  reviews: number;
  /** How many members of a program wait for their coach. */
  checkins: number;
  /** How many guests of events ask for their money back. */
  refunds: number;
}

/** What people have paid for and wait for, and the lane to begin with. */
export function ordersNeed(
  { parcels, work, reports, reviews, checkins, refunds }: Waiting,
  words: Strings['manageTab']['need']['orders'],
) {
  const waiting = {
    reports,
    reviews,
    checkins,
    refunds,
    new: parcels?.counts.new ?? 0,
    to_ship: parcels?.counts.to_ship ?? 0,
    returns: parcels?.returnsToAnswer ?? 0,
    work: work.filter(waitsForMaker).length,
  };
  const lanes = LANES.filter((lane) => waiting[lane] > 0);
  const lane = lanes.find((each) => each !== 'work') ?? lanes[0] ?? 'new';
  const count = lanes.reduce((sum, each) => sum + waiting[each], 0);
  const { title, meta, verb } = lanes.length > 1 ? words.several : words[lane];
  return {
    count,
    lane,
    title: title(count),
    meta: meta ?? lanes.map((each) => words.parts[each](waiting[each])).join(' · '),
    verb,
  };
}
