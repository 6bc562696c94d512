import { accountNow } from '@/core/cache/sessionOwner';
import { loadIap } from '@/device/pay/playBilling';

import { hold, join, release, within } from './playConnection';
import { isPlanSku, isTaken, redeemStorePurchase } from './storePurchases';

const ANSWERS_MS = 5000;

/** Bought in Play, also by whoever has left the page since. `isPaid`: the server knows it now. */
interface LatePurchase {
  productId: string;
  isPaid: boolean;
}

async function handIn(): Promise<LatePurchase[]> {
  const client = await loadIap();
  if (!client) return [];
  hold();
  try {
    const found: LatePurchase[] = [];
    // A connection that ends meanwhile may leave a question without an answer.
    const isConnected = await within(ANSWERS_MS, join(client, 'store'), false);
    const owned = isConnected ? await within(ANSWERS_MS, client.owned(), []) : [];
    for (const purchase of owned) {
      const { sku, state, acknowledged, accountId, profileId: productId } = purchase;
      if (!productId || !sku.startsWith('zm_')) continue;
      // Delivered, and left as owned: Play would sell nothing else of that price.
      if (acknowledged && !isPlanSku(sku)) await purchase.finish(true).catch(() => undefined);
      if (acknowledged !== false) continue;
      // People share phones, and with them one Play account.
      if (accountId && accountId !== accountNow()) continue;
      const isNews = !isTaken(purchase);
      const target = { productId, order: sku.startsWith('zm_item_') };
      const answer =
        state === 'purchased' ? await redeemStorePurchase(purchase, target).catch(() => null) : null;
      if (isNews) found.push({ productId, isPaid: answer !== null });
    }
    return found;
  } finally {
    release(client);
  }
}

/** By account: who signs in meanwhile has others. */
const running = new Map<string | null, Promise<LatePurchase[]>>();

/** Hands the server what was paid in Play and never confirmed, and tells what else Play still waits for. */
export function latePurchases() {
  const me = accountNow();
  const found = running.get(me) ?? handIn().finally(() => running.delete(me));
  running.set(me, found);
  return found;
}

/** Gives how many the server took. */
export async function restorePlayPurchases(onRestored?: (productId: string) => void) {
  const restored = (await latePurchases()).filter(({ isPaid }) => isPaid);
  for (const { productId } of restored) onRestored?.(productId);
  return restored.length;
}
