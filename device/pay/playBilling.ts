/*
 * Wraps the expo-iap package as a PlayClient, so that the rest of the app handles plain purchases
 * and products instead of the package's own shapes. The package is loaded only when loadIap is
 * called, and clientOf then closes over it. The connection mode given to start picks the billing
 * setup, and purchases reach the app either through listen or through owned, both in the same
 * converted form.
 */
import { requireOptionalNativeModule } from 'expo';
import type * as Iap from 'expo-iap';

import type { PlayClient, PlayConnectionMode, PlayPurchase } from './PlayClient';

const CHOICE = 'billing-choice';

/**
 * The check against PlayConnectionMode makes a new mode without a setup here fail to compile.
 */
const CONNECTIONS = {
  store: {},
  'user-choice': { enableBillingProgramAndroid: 'user-choice-billing' },
  'billing-choice': {
    enableBillingProgramAndroid: CHOICE,
    billingChoiceScreenTypeAndroid: 'developer-rendered',
  },
} satisfies Record<PlayConnectionMode, Iap.InitConnectionConfig>;

function clientOf(iap: typeof Iap): PlayClient {
  // Both new and already owned purchases pass through here. A missing token becomes null, so
  // callers have one case to test.
  const purchaseOf = (purchase: Iap.PurchaseAndroid): PlayPurchase => ({
    sku: purchase.productId,
    token: purchase.purchaseToken ?? null,
    state: purchase.purchaseState,
    acknowledged: purchase.isAcknowledgedAndroid,
    accountId: purchase.obfuscatedAccountIdAndroid,
    profileId: purchase.obfuscatedProfileIdAndroid,
    // Holds on to the package's own purchase object, which finishing needs and the converted form
    // does not carry.
    finish: (isConsumable) => iap.finishTransaction({ purchase, isConsumable }),
  });
  return {
    start: (mode) => iap.initConnection(CONNECTIONS[mode]),
    end: () => iap.endConnection(),
    storefront: () => iap.getStorefront(),
    // A null answer becomes an empty list. Offers without a token are dropped: tokens 'a' and
    // undefined leave ['a'], and a product without offers gets [].
    products: async (skus, type) =>
      ((await iap.fetchProducts({ skus, type })) ?? []).map((product) => ({
        sku: product.id,
        displayPrice: product.displayPrice,
        offerTokens: (product.subscriptionOffers ?? []).flatMap((offer) => offer.offerTokenAndroid || []),
      })),
    launch({ sku, type, accountId, profileId, offerToken }) {
      const google = { skus: [sku], obfuscatedAccountId: accountId, obfuscatedProfileId: profileId };
      if (type === 'in-app') return iap.requestPurchase({ type, request: { google } });
      // Only subscriptions get this far. Without a chosen offer the field stays undefined rather
      // than naming an empty token.
      const subscriptionOffers = offerToken ? [{ sku, offerToken }] : undefined;
      return iap.requestPurchase({ type, request: { google: { ...google, subscriptionOffers } } });
    },
    // The returned function removes all three listeners together. onOwnPayment is optional:
    // without it that choice of the payer is passed over.
    listen({ onPurchase, onError, onOwnPayment }) {
      const handles = [
        iap.purchaseUpdatedListener((purchase) => onPurchase(purchaseOf(purchase))),
        iap.purchaseErrorListener(onError),
        iap.userChoiceBillingListenerAndroid((choice) => onOwnPayment?.(choice.externalTransactionToken)),
      ];
      return () => handles.forEach((handle) => handle.remove());
    },
    owned: async () => (await iap.getAvailablePurchases()).map(purchaseOf),
    async choiceProgram() {
      const { isAvailable, choiceScreenType } = await iap.isBillingProgramAvailableAndroid(CHOICE);
      return { available: isAvailable, drawnByApp: choiceScreenType === 'developer-rendered' };
    },
    createChoiceToken: async () =>
      (await iap.createBillingProgramReportingDetailsAndroid(CHOICE, 'in-app')).externalTransactionToken,
    showChoiceInformation: (externalTransactionToken) =>
      iap.showBillingProgramInformationDialogAndroid({ billingProgram: CHOICE, externalTransactionToken }),
    choiceImage: async () =>
      (
        await iap.getBillingChoiceInfoAndroid({
          billingProgram: CHOICE,
          playBillingChoiceImageLayout: 'rectangular-four-by-one',
        })
      ).playBillingChoiceImageUrl,
  };
}

/** Play's billing, loaded on first use; null where this build or phone has none. */
export async function loadIap(): Promise<PlayClient | null> {
  try {
    // Asks for the native part before importing, so a build without it never evaluates the
    // package.
    return requireOptionalNativeModule('ExpoIap') ? clientOf(await import('expo-iap')) : null;
  } catch {
    // A failed import counts as no billing, so callers have null as their one case to handle.
    return null;
  }
}
