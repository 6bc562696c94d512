import { communityBy, personBy } from '../world/access';
import type { World } from '../world/World';
import { feeBpsOf, heldPaiseOf, ledgerOf, lineOf } from './ledger';

interface EarnedCredits {
  communityId: string;
  payerId: string;
  /** Below zero when they go back to the member. */
  credits: number;
  kind: 'credit_spend' | 'tip';
  consultSessionId?: string;
}

const PAISE_PER_CREDIT = 100;

/**
 * What a creator earns in credits, held like a sale until they are verified. `spendCredits` takes them from the
 * member first. Minutes of a consult carry the fee of a booked call; questions and tips carry none.
 */
export function earnCredits(
  world: World,
  { communityId, payerId, credits, kind, consultSessionId }: EarnedCredits,
) {
  const community = communityBy(world, communityId);
  const creator = personBy(world, community.creatorId);
  const lines = ledgerOf(world);
  const ofSale = consultSessionId && `consult:${consultSessionId}`;
  const line = lineOf(community, {
    kind,
    grossPaise: credits * PAISE_PER_CREDIT,
    feeBps: consultSessionId ? feeBpsOf(creator, 'booking') : 0,
    holdReason: creator.verified ? null : 'unverified',
  });
  const netPaise = line.availablePaise + line.heldPaise;
  const heldPaise =
    netPaise < 0
      ? Math.max(netPaise, 0 - heldPaiseOf(lines.filter((each) => each.ofSale === ofSale)))
      : line.heldPaise;
  lines.push({
    ...line,
    heldPaise,
    availablePaise: netPaise - heldPaise,
    ofSale: ofSale ?? line.ofSale,
    consultSessionId: consultSessionId ?? null,
    payerName: personBy(world, payerId).displayName,
  });
}
