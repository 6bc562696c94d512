import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';

import type { PurchaseState } from './usePurchase';

interface PayButtonProps {
  label: string;
  step: PurchaseState['step'];
  /** An earlier payment may still arrive: this one is not what we advise. */
  again: boolean;
  ready: boolean;
  onPay: () => void;
  /** Set when the Play store itself sells the product. */
  onBuyInStore: (() => unknown) | null;
}

export function PayButton({ label, step, again, ready, onPay, onBuyInStore }: PayButtonProps) {
  const { buy, checkout } = useStrings();
  const titles = { looking: checkout.waiting, opening: checkout.opening, waiting: checkout.waiting };
  const busyTitle = titles[step as keyof typeof titles];
  const busy = busyTitle !== undefined;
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
      variant={again ? 'secondary' : 'primary'}
      title={busyTitle ?? label}
      kitIcon="lock"
      loading={busy}
      disabled={!ready}
      onPress={onPay}
    />
  );
}
