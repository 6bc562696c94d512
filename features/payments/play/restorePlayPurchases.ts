import { accountNow } from '@/core/cache/sessionOwner';
import { loadIap } from '@/device/pay/playBilling';

import { connect, hold, release } from './playConnection';
import { redeemStorePurchase } from './storePurchases';

const PLAN_SKU = /_(monthly|quarterly|yearly)(_[b-e])?$/;

/** Hands the server what was paid in Play and never confirmed. Gives how many it took. */
export async function restorePlayPurchases(onRestored?: (productId: string) => void) {
  const client = await loadIap();
  if (!client) return 0;
  hold();
  try {
    let count = 0;
    const owned = (await connect(client, 'store')) ? await client.owned().catch(() => []) : [];
    for (const purchase of owned) {
      const { sku, state, acknowledged, accountId, profileId: productId } = purchase;
      if (state !== 'purchased' || acknowledged !== false || !productId || !sku.startsWith('zm_')) continue;
      // People share phones, and with them one Play account.
      if (accountId && accountId !== accountNow()) continue;
      const target = { productId, consumable: !PLAN_SKU.test(sku), order: sku.startsWith('zm_item_') };
      if (!(await redeemStorePurchase(purchase, target).catch(() => null))) continue;
      count += 1;
      onRestored?.(productId);
    }
    return count;
  } finally {
    release(client);
  }
}
