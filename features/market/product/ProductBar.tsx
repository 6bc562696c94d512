import { useRouter } from 'expo-router';
import { useState } from 'react';

import { firstWords } from '@/core/format/firstWords';
import { rupees } from '@/core/format/rupees';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { ButtonRow } from '@/kit/buttons/ButtonRow';
import { lateSheet } from '@/kit/sheet/lateSheet';
import { toHref } from '@/shell/toHref';

import { shopHref } from '../marketHrefs';
import { useProductDownload } from '../orders/useOrderDownload';
import type { OpenProduct, PurchaseMode } from './usePurchaseStep';

const PackPromptsSheet = lateSheet(async () => (await import('./PackPromptsSheet')).PackPromptsSheet);

interface ProductBarProps extends Omit<OpenProduct, 'coupon'> {
  creatorName?: string;
  undeliverable: boolean;
  opensProgram: boolean;
  isPack: boolean;
  onSheet: (mode: PurchaseMode) => void;
  onPurchase: (mode: PurchaseMode) => void;
}

export function ProductBar(props: ProductBarProps) {
  const { communityId, product, choice, isPreview, creatorName, undeliverable, onSheet, onPurchase } = props;
  const router = useRouter();
  const { community, market, nicheB } = useStrings();
  const download = useProductDownload(communityId);
  const [isPromptsOpen, setPromptsOpen] = useState(false);
  const hasPrompts = !!product.pack?.promptCount;
  const { physical, soldOut, unitPaise, quantity } = choice;

  if (product.owned && !isPreview) {
    const file = product.file && (
      <Button
        variant={hasPrompts ? 'secondary' : 'primary'}
        kitIcon="download"
        title={market.ownedOpen}
        loading={download.isPending}
        onPress={() => download.mutate(product.id)}
      />
    );
    if (hasPrompts)
      return (
        <>
          <ButtonRow>
            {file}
            <Button title={nicheB.packTop.open} onPress={() => setPromptsOpen(true)} />
          </ButtonRow>
          <PackPromptsSheet
            communityId={communityId}
            productId={product.id}
            name={product.name}
            open={isPromptsOpen}
            onClose={() => setPromptsOpen(false)}
          />
        </>
      );
    return file ?? <Button title={market.openInPurchases} onPress={() => router.push(toHref('/orders'))} />;
  }

  if (soldOut && creatorName)
    return (
      <ButtonRow>
        <Button
          variant="secondary"
          kitIcon="chat"
          title={community.events.ask(firstWords(creatorName))}
          onPress={() => router.push(toHref(`/community/${communityId}/dm`))}
        />
        <Button
          title={community.shop.edge.otherPicks}
          onPress={() => router.dismissTo(shopHref(communityId))}
        />
      </ButtonRow>
    );

  function buyTitle() {
    const price = rupees(unitPaise * quantity);
    if (props.opensProgram) return community.restB.buyFor(price);
    if (unitPaise > 0) return props.isPack ? nicheB.ai.pack.buy(price) : market.buyNowFor(price);
    return physical && !props.isPack ? market.buyNow : market.getFree;
  }
  const hasOptions = product.options.length > 0;
  const disabled = soldOut || undeliverable;
  return (
    <ButtonRow>
      <Button
        variant="secondary"
        title={soldOut ? market.outOfStock : market.addToBag}
        disabled={disabled}
        onPress={() => (physical || hasOptions ? onSheet : onPurchase)('bag')}
      />
      <Button
        title={buyTitle()}
        disabled={disabled}
        onPress={() => (hasOptions ? onSheet : onPurchase)('buy')}
      />
    </ButtonRow>
  );
}
