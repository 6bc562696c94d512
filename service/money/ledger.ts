import type { LedgerLine, Payout } from '@/contract/earnings';
import { nextId } from '../frame/ids';
import { keptFor } from '../frame/keptFor';
import { paysGst } from '../creators/gstinOf';
import { planOf } from '../creators/plans';
import { communityBy, personBy } from '../world/access';
import type { Person } from '../world/Person';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { World } from '../world/World';
import { demoPlans } from './demoPlans';
import { heldFor } from './heldFor';
import { payDemoCreators, WEEKS } from './payouts/demoPayouts';
import { nameOf, type SoldKind, type StoredOrder } from './StoredOrder';
import { salesOf, sold } from './sold';
import { ordersOf } from './storedOrders';
import { MONTHS, monthsLater } from './storedSubscriptions';

export interface StoredLine extends LedgerLine {
  /** What the buyer paid, or, below zero, got back. */
  grossPaise: number;
  feePaise: number;
  /** Its creator had a GST number when it was sold. */
  hasGst: boolean;
  /** The order behind it, of whatever kind. */
  ofOrder: string | null;
  /** Shared by a sale and all that happens to its money afterwards. */
  ofSale: string;
  /** Who decided a refund. */
  byId?: string;
  /** The payout that the line belongs to: one record for its lines in all communities of a creator. */
  payout?: Omit<Payout, 'amountPaise'>;
  /** The payout that this money has gone out with. */
  paidBy?: string;
}

const FEE_KINDS = {
  plan: 'subscription',
  gift: 'subscription',
  course: 'course',
  credits: null,
  pro: null,
  product: 'product',
  ticket: 'ticket',
  booking: 'booking',
  report: 'work',
  fee: 'course',
  review: 'work',
  quote: 'work',
  help: 'work',
} satisfies Record<SoldKind, string | null>;

export function feeBpsOf(creator: Person, kind: SoldKind) {
  const { plan, fees } = planOf(creator);
  const fee = fees.find((each) => each.kind === FEE_KINDS[kind]);
  return (plan === 'free' ? fee?.freeBps : fee?.proBps) ?? 0;
}

/** The same for money that comes and money that goes back. */
export const feeOf = (paise: number, feeBps: number) =>
  Math.sign(paise) * Math.round((Math.abs(paise) * feeBps) / 10_000);

export const heldPaiseOf = (lines: StoredLine[]) => lines.reduce((sum, { heldPaise }) => sum + heldPaise, 0);

/** What came in for something. Below zero it goes back, first from what is held. */
export function lineOf(
  community: StoredCommunity,
  earned: Pick<StoredLine, 'kind' | 'grossPaise' | 'hasGst' | 'holdReason'> & { feeBps: number },
): StoredLine {
  const id = nextId();
  const feePaise = feeOf(earned.grossPaise, earned.feeBps);
  const netPaise = earned.grossPaise - feePaise;
  return {
    ...earned,
    id,
    feePaise,
    availablePaise: earned.holdReason ? 0 : netPaise,
    heldPaise: earned.holdReason ? netPaise : 0,
    storeFeePaise: null,
    storeFeeStore: null,
    gatewayChargePaise: null,
    itemName: null,
    description: null,
    ofOrder: null,
    ofSale: id,
    orderId: null,
    communityId: community.id,
    consultSessionId: null,
    payerName: null,
    occurredAt: new Date().toISOString(),
  };
}

const earnsNothing = ({ communityId, items, totalPaise }: StoredOrder) =>
  !communityId || items.length === 0 || totalPaise === 0;

function saleLine(world: World, order: StoredOrder): StoredLine {
  const community = communityBy(world, order.communityId!);
  const creator = personBy(world, community.creatorId);
  const kind = order.items[0]!.sold;
  const [sale] = salesOf(world, order);
  return {
    ...lineOf(community, {
      kind: 'sale',
      grossPaise: order.totalPaise,
      feeBps: feeBpsOf(creator, kind),
      hasGst: paysGst(creator),
      holdReason: heldFor(world, order),
    }),
    itemName: (sale && sold[kind]?.whole?.(sale)) ?? nameOf(order),
    earnedWith: sale && sold[kind]?.earnedWith?.(sale),
    ofOrder: order.id,
    ofSale: order.id,
    // The app opens the seller's page of a market order from this id.
    orderId: kind === 'product' ? order.id : null,
    payerName: personBy(world, order.buyerId).displayName,
    occurredAt: order.paidAt ?? order.createdAt,
  };
}

interface MoneyBack {
  paise: number;
  reason: string;
  byId?: string;
}

/** The fee goes back with the money, at the rate of the sale, so that refunds in parts add up to exactly nothing. */
function refundLine(lines: StoredLine[], { refundedPaise }: StoredOrder, back: MoneyBack): StoredLine | null {
  const sale = lines.find(({ kind }) => kind === 'sale');
  if (!sale) return null;
  const feeBps = sale.feeBps ?? 0;
  const feePaise = feeOf(refundedPaise, feeBps) - feeOf(refundedPaise - back.paise, feeBps);
  const netPaise = back.paise - feePaise;
  const fromHeldPaise = Math.min(netPaise, heldPaiseOf(lines));
  return {
    ...sale,
    id: nextId(),
    kind: 'refund',
    grossPaise: -back.paise,
    feePaise: -feePaise,
    availablePaise: fromHeldPaise - netPaise,
    heldPaise: -fromHeldPaise,
    description: back.reason,
    byId: back.byId,
    // The sale itself may have gone out long ago.
    paidBy: undefined,
    occurredAt: new Date().toISOString(),
  };
}

/** The payments of a plan until now, the last one first. */
function paidDays(world: World, { paidAt, interval }: ReturnType<typeof demoPlans>[number]) {
  const since = world.startedAt - WEEKS * 7 * 86_400_000;
  const days = [];
  for (let at = paidAt; Date.parse(at) > since; at = monthsLater(at, -MONTHS[interval])) days.push(at);
  return days;
}

/** What the orders of the demo world have brought: the payments of each plan, and all that was sold. */
function demoLines(world: World): StoredLine[] {
  const paidPlans = demoPlans(world).filter(({ status }) => status !== 'trialing');
  const plans = paidPlans.flatMap((plan) => {
    const { community, name, pricePaise, buyerId } = plan;
    const creator = personBy(world, community.creatorId);
    const holdReason = creator.verified ? null : 'unverified';
    const feeBps = feeBpsOf(creator, 'plan');
    const hasGst = paysGst(creator);
    return paidDays(world, plan).map((occurredAt) => ({
      ...lineOf(community, { kind: 'sale', grossPaise: pricePaise, feeBps, hasGst, holdReason }),
      itemName: name,
      payerName: personBy(world, buyerId).displayName,
      occurredAt,
    }));
  });
  const sales = ordersOf(world)
    .filter((order) => order.paidAt && Date.parse(order.paidAt) < world.startedAt && !earnsNothing(order))
    .flatMap((order) => {
      const sale = saleLine(world, order);
      const at = order.events.findLast(({ status }) => status === 'refunded')?.at ?? sale.occurredAt;
      const back =
        order.refundedPaise > 0 && refundLine([sale], order, { paise: order.refundedPaise, reason: '' });
      return back ? [sale, { ...back, description: null, occurredAt: at }] : [sale];
    });
  return payDemoCreators(world, [...plans, ...sales]).toSorted((a, b) =>
    a.occurredAt.localeCompare(b.occurredAt),
  );
}

/** All money of all creators, oldest first. Every sum that anybody reads adds up its lines. */
export const ledgerOf = keptFor(demoLines);

export function writeSale(world: World, order: StoredOrder) {
  if (!earnsNothing(order)) ledgerOf(world).push(saleLine(world, order));
}

export function writeRefund(world: World, order: StoredOrder, back: MoneyBack) {
  const lines = ledgerOf(world);
  const line = refundLine(
    lines.filter(({ ofOrder }) => ofOrder === order.id),
    order,
    back,
  );
  if (line) lines.push(line);
}
