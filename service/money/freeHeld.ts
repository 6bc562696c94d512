import { nextId } from '../frame/ids';
import { personBy } from '../world/access';
import type { World } from '../world/World';
import { heldFor } from './heldFor';
import { heldPaiseOf, ledgerOf, type StoredLine } from './ledger';
import type { StoredOrder } from './StoredOrder';
import { orderBy } from './storedOrders';

/**
 * Releases what nothing holds any more; called again it writes nothing. Call it after a delivery, an acceptance, a
 * verification: whatever a sale may have waited for.
 */
export function freeHeld(world: World, creatorId: string) {
  const { verified } = personBy(world, creatorId);
  const theirs = new Set(
    world.communities.filter((each) => each.creatorId === creatorId).map(({ id }) => id),
  );
  const lines = ledgerOf(world);
  const sales = Map.groupBy(
    lines.filter(({ communityId }) => communityId && theirs.has(communityId)),
    ({ ofSale }) => ofSale,
  );
  for (const ofSale of sales.values()) {
    const heldPaise = heldPaiseOf(ofSale);
    if (heldPaise <= 0) continue;
    const [sale] = ofSale as [StoredLine, ...StoredLine[]];
    const reason = sale.ofOrder
      ? heldFor(world, orderBy(world, sale.ofOrder))
      : verified
        ? null
        : 'unverified';
    for (const line of ofSale) if (line.holdReason) line.holdReason = reason ?? line.holdReason;
    if (reason) continue;
    lines.push({
      ...sale,
      id: nextId(),
      kind: 'release',
      grossPaise: 0,
      feePaise: 0,
      availablePaise: heldPaise,
      heldPaise: -heldPaise,
      paidBy: undefined,
      occurredAt: new Date().toISOString(),
    });
  }
}

/** What was released by mistake waits again, unless it has gone out since. */
export function holdAgain(world: World, order: StoredOrder) {
  const lines = ledgerOf(world);
  const at = lines.findLastIndex(
    ({ ofOrder, kind, paidBy }) => ofOrder === order.id && kind === 'release' && !paidBy,
  );
  if (at >= 0 && heldFor(world, order)) lines.splice(at, 1);
}
