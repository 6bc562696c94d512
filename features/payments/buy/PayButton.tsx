import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';

import type { PurchaseState } from './usePurchase';

interface PayButtonProps {
  label: string;
  step: PurchaseState['step'];
  ready: boolean;
  onPay: () => void;
  /** Set when the Play store itself sells the product. */
  onBuyInStore: (() => unknown) | null;
}

export function PayButton({ label, step, ready, onPay, onBuyInStore }: PayButtonProps) {
  const { buy, checkout } = useStrings();
  const busy = step === 'opening' || step === 'waiting';
  if (onBuyInStore)
    return (
      <Button
        send
        title={busy ? buy.working : buy.buy}
        loading={busy}
        disabled={!ready}
        onPress={onBuyInStore}
      />
    );
  return (
    <Button
      send
      title={busy ? checkout[step] : label}
      kitIcon="lock"
      loading={busy}
      disabled={!ready}
      onPress={onPay}
    />
  );
}
