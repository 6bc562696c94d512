import { paysGst } from '../creators/gstinOf';
import { communityBy, personBy } from '../world/access';
import type { StoredCommunity } from '../world/StoredCommunity';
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
    hasGst: paysGst(creator),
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

/** What came and went in all communities of this one's creator. */
function creatorsLines(world: World, { creatorId }: StoredCommunity) {
  const theirs = new Set(
    world.communities.filter((each) => each.creatorId === creatorId).map(({ id }) => id),
  );
  return ledgerOf(world).filter(({ communityId }) => theirs.has(communityId!));
}

export const hasEarned = (world: World, community: StoredCommunity) =>
  creatorsLines(world, community).some(({ grossPaise }) => grossPaise > 0);

/**
 * Credits that members get as a reward are the creator's to pay, as whoever earns them later is paid for them. False
 * when the creator's ready money does not cover them yet. Below zero they come back.
 */
export function payForReward(world: World, community: StoredCommunity, credits: number) {
  const readyPaise = creatorsLines(world, community).reduce((sum, line) => sum + line.availablePaise, 0);
  const grossPaise = -credits * PAISE_PER_CREDIT;
  if (credits > 0 && readyPaise + grossPaise < 0) return false;
  if (credits !== 0)
    ledgerOf(world).push(
      lineOf(community, { kind: 'adjustment', grossPaise, feeBps: 0, hasGst: false, holdReason: null }),
    );
  return true;
}
