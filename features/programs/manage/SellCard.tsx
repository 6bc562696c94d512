/*
 * Lets a coach switch between free and sold and type a price, with both values held by the parent
 * and the price field shown only while the switch is on.
 */
import { toPaise } from '@/core/format/money';
import { useStrings } from '@/core/locale/useStrings';
import { HeldPriceNote } from '@/features/selling/HeldPriceNote';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';
import { MoneyInput } from '@/kit/fields/MoneyInput';
import { SwitchFormRow } from '@/kit/fields/SwitchFormRow';

interface SellCardProps {
  communityId: string;
  sells: boolean;
  /**
   * Kept as typed. `toPaise` only decides whether it holds an amount, and a result of 0 counts as
   * missing.
   */
  price: string;
  /**
   * Until this is true, a missing price is not marked, so a fresh form shows no error.
   */
  wasTried: boolean;
  onSells: (sells: boolean) => void;
  onPrice: (price: string) => void;
}

/** A new program is free for members, or sold. */
export function SellCard({ communityId, sells, price, wasTried, onSells, onPrice }: SellCardProps) {
  const words = useStrings().programs.form;
  return (
    <FormCard>
      <SwitchFormRow label={words.sell} value={words.sellMeta} on={sells} onToggle={onSells} />
      {sells ? (
        <FormRow label={words.price} error={wasTried && !toPaise(price) && words.priceMissing}>
          <MoneyInput aria-label={words.price} value={price} onChangeText={onPrice} />
        </FormRow>
      ) : null}
      {sells ? <HeldPriceNote communityId={communityId} /> : null}
    </FormCard>
  );
}
