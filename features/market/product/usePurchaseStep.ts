import { useRouter } from 'expo-router';

import type { MarketProduct } from '@/contract/market';
import { useStrings } from '@/core/locale/useStrings';
import { showDialog } from '@/core/overlays/dialogs';
import { useOwnerGuard } from '@/features/payments/owner/useOwnerGuard';
import { showToast } from '@/kit/dialogs/showToast';
import { toHref } from '@/shell/toHref';

import { onlyKey, sameLine } from '../bag/bagLines';
import { checkoutHref } from '../bag/checkoutHref';
import { useBag } from '../bag/useBag';
import { useNewBag } from '../bag/useNewBag';
import { useShipsToMe } from '../checkout/shipsTo';
import type { Choice } from './useChoice';

export type PurchaseMode = 'bag' | 'buy';

export interface OpenProduct {
  communityId: string;
  product: MarketProduct;
  choice: Choice;
  /** Comes from an offer, and goes on to the checkout. */
  coupon?: string;
  isPreview: boolean;
}

/** Puts the chosen thing into the bag, and in mode "buy" goes on to the checkout. */
export function usePurchaseStep(
  { communityId, product, choice, coupon, isPreview }: OpenProduct,
  closeSheet: () => void,
) {
  const router = useRouter();
  const { common, market, modMarket, states } = useStrings();
  const guard = useOwnerGuard(communityId);
  const askForNewBag = useNewBag(communityId);
  const shipsToMe = useShipsToMe();
  const { id: productId, name } = product;
  const { variant, quantity, physical, unitPaise } = choice;
  const variantId = variant?.id ?? null;

  function toBag(withToast = true) {
    useBag.getState().add({
      communityId,
      productId,
      variantId,
      name,
      variantLabel: variant?.label ?? null,
      unitPricePaise: unitPaise,
      mrpPaise: choice.mrpPaise,
      photo: product.imageKeys[0] ?? null,
      quantity,
      physical,
      coupon,
    });
    const run = () => router.push(checkoutHref(communityId, { coupon }));
    if (withToast)
      showToast(states.toast.addedToBag(name), { icon: 'check', action: { label: market.viewBag, run } });
  }

  const isTakenAlone = unitPaise === 0 && !physical;

  function buyNow() {
    toBag(false);
    // Pressed again after a look back, it is still the same piece.
    useBag.getState().setQuantity(productId, variantId, quantity);
    const only = isTakenAlone ? onlyKey(productId, variantId) : undefined;
    router.push(checkoutHref(communityId, { step: physical ? 'address' : 'review', coupon, only }));
  }

  /** Whoever looked back and took another size may want that one only. */
  function askWhich() {
    const { lines, remove } = useBag.getState();
    const same = lines.filter((line) => line.productId === productId);
    const others = same.map((line) => line.variantLabel).filter(Boolean);
    const isInBag = same.some((line) => sameLine(line, { productId, variantId }));
    if (!variant || isTakenAlone || isInBag || others.length === 0) return buyNow();
    const texts = modMarket.product;
    const buyOnly = () => {
      for (const line of same) remove(productId, line.variantId);
      buyNow();
    };
    showDialog({
      title: texts.onlyThis(variant.label),
      message: texts.alsoInBag(others.join(', ')),
      buttons: [
        { label: texts.only(variant.label), onPress: buyOnly },
        { label: texts.keepAll, onPress: buyNow },
        { label: common.cancel, kind: 'quiet' },
      ],
    });
  }

  function purchase(mode: PurchaseMode) {
    if (physical && !shipsToMe) return showToast(market.shipsIndiaOnlyBody, { icon: 'truck' });
    closeSheet();
    askForNewBag(mode === 'buy' ? askWhich : () => toBag());
  }

  const leaveTo = (page: string) => () => {
    closeSheet();
    router.push(toHref(`/community/${communityId}/market/${page}`));
  };
  return (mode: PurchaseMode) => {
    if (isPreview) return;
    guard('buy', () => purchase(mode), {
      preview: leaveTo(`products/${productId}?preview=1`),
      edit: leaveTo(`manage/new-product?productId=${productId}&from=page`),
    });
  };
}
