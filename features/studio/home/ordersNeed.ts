import type { OrderLane } from '@/contract/market';
import type { WorkLaneRow } from '@/contract/workRequests';
import type { Strings } from '@/strings/Strings';

interface OrdersAnswer {
  counts: Record<OrderLane, number>;
  returnsToAnswer?: number;
}

/** Work comes first, as a long line is cut at its end, and the shop's own page names the others again. */
const LANES = ['work', 'new', 'to_ship', 'returns'] as const;

/** A finished piece waits for its buyer until it is paid whole. */
const waitsForMaker = ({ status, heldPaise, pricePaise }: WorkLaneRow) =>
  status !== 'proof_sent' || heldPaise === pricePaise;

/** What waits for those who look after orders, and the lane to begin with. `asked`: work that is new or being made. */
export function ordersNeed(
  { counts, returnsToAnswer = 0 }: OrdersAnswer,
  asked: readonly WorkLaneRow[],
  words: Strings['manageTab']['need']['orders'],
) {
  const waiting = {
    new: counts.new,
    to_ship: counts.to_ship,
    returns: returnsToAnswer,
    work: asked.filter(waitsForMaker).length,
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
