import type { LedgerLine } from '@/contract/earnings';
import { nextId } from '../frame/ids';
import { keptFor } from '../frame/keptFor';
import { planOf } from '../creators/plans';
import { communityBy, personBy } from '../world/access';
import type { Person } from '../world/Person';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { World } from '../world/World';
import { demoPlans } from './demoPlans';
import { nameOf, type SoldKind, type StoredOrder } from './StoredOrder';

export interface StoredLine extends LedgerLine {
  /** What the buyer paid, or, below zero, got back. */
  grossPaise: number;
  feePaise: number;
  /** The order behind it, of whatever kind. */
  ofOrder: string | null;
  /** Who decided a refund. */
  byId?: string;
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
} satisfies Record<SoldKind, string | null>;

function feeBpsOf(creator: Person, kind: SoldKind) {
  const { plan, fees } = planOf(creator);
  const fee = fees.find((each) => each.kind === FEE_KINDS[kind]);
  return (plan === 'free' ? fee?.freeBps : fee?.proBps) ?? 0;
}

const feeOf = (paise: number, feeBps: number) => Math.round((paise * feeBps) / 10_000);

function saleLine(
  community: StoredCommunity,
  creator: Person,
  kind: SoldKind,
  grossPaise: number,
  isParcel = false,
): StoredLine {
  const feeBps = feeBpsOf(creator, kind);
  const feePaise = feeOf(grossPaise, feeBps);
  const holdReason = creator.verified ? (isParcel ? 'delivery_pending' : null) : 'unverified';
  return {
    id: nextId(),
    kind: 'sale',
    grossPaise,
    feePaise,
    feeBps,
    availablePaise: holdReason ? 0 : grossPaise - feePaise,
    heldPaise: holdReason ? grossPaise - feePaise : 0,
    holdReason,
    storeFeePaise: null,
    storeFeeStore: null,
    gatewayChargePaise: null,
    itemName: null,
    description: null,
    ofOrder: null,
    orderId: null,
    communityId: community.id,
    consultSessionId: null,
    payerName: null,
    occurredAt: new Date().toISOString(),
  };
}

/** All money of all creators, oldest first. It begins with the last payment of each plan of the demo world. */
export const ledgerOf = keptFor((world: World): StoredLine[] =>
  demoPlans(world)
    .map(({ community, name, pricePaise, paidAt, buyerId }) => ({
      ...saleLine(community, personBy(world, community.creatorId), 'plan', pricePaise),
      itemName: name,
      payerName: personBy(world, buyerId).displayName,
      occurredAt: paidAt,
    }))
    .toSorted((a, b) => a.occurredAt.localeCompare(b.occurredAt)),
);

export function writeSale(world: World, order: StoredOrder) {
  const [first] = order.items;
  if (!order.communityId || !first || order.totalPaise === 0) return;
  const community = communityBy(world, order.communityId);
  const isParcel = order.items.some(({ kind }) => kind === 'physical');
  ledgerOf(world).push({
    ...saleLine(community, personBy(world, community.creatorId), first.sold, order.totalPaise, isParcel),
    itemName: nameOf(order),
    ofOrder: order.id,
    // The app opens the seller's page of a market order from this id.
    orderId: first.sold === 'product' ? order.id : null,
    payerName: personBy(world, order.buyerId).displayName,
    occurredAt: order.paidAt ?? order.createdAt,
  });
}

/** The fee goes back with the money, at the rate of the sale, so that refunds in parts add up to exactly nothing. */
export function writeRefund(
  world: World,
  order: StoredOrder,
  refund: { paise: number; reason: string; byId: string },
) {
  const lines = ledgerOf(world).filter(({ ofOrder }) => ofOrder === order.id);
  const sale = lines.find(({ kind }) => kind === 'sale');
  if (!sale) return;
  const feeBps = sale.feeBps ?? 0;
  const feePaise = feeOf(order.refundedPaise, feeBps) - feeOf(order.refundedPaise - refund.paise, feeBps);
  const netPaise = refund.paise - feePaise;
  const fromHeldPaise = Math.min(
    netPaise,
    lines.reduce((sum, line) => sum + line.heldPaise, 0),
  );
  ledgerOf(world).push({
    ...sale,
    id: nextId(),
    kind: 'refund',
    grossPaise: -refund.paise,
    feePaise: -feePaise,
    availablePaise: fromHeldPaise - netPaise,
    heldPaise: -fromHeldPaise,
    description: refund.reason,
    byId: refund.byId,
    occurredAt: new Date().toISOString(),
  });
}
