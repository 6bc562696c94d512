import { StyleSheet, View } from 'react-native';

import type { OfferCardData } from '@/contract/offers';
import { rupees } from '@/core/format/rupees';
import { useStrings } from '@/core/locale/useStrings';
import { priceWords } from '@/features/cards/offers/priceWords';
import { TextField } from '@/kit/fields/TextField';
import { PickChips } from '@/kit/forms/PickChips';
import { useNow } from '@/kit/useNow';

import { discounted, discountOf, type OfferDraft } from './offerDraft';

const TYPES = ['none', 'percent', 'amount'] as const;
const HOURS = [6, 24, 72, 168, 0];

interface DiscountFieldsProps {
  card: OfferCardData;
  draft: OfferDraft;
  /** It was tried to post: an empty field is wrong now, too. */
  isChecked: boolean;
  onChange: (changes: Partial<OfferDraft>) => void;
}

/** How much is taken off and for how long, and what members then pay. */
export function DiscountFields({ card, draft, isChecked, onChange }: DiscountFieldsProps) {
  const strings = useStrings();
  const words = strings.offerForm;
  const { discountType: type, discount, hours } = draft;
  const seen = discounted(card, discountOf(draft, useNow()));
  const problem = type === 'percent' ? words.badPercent : words.badAmount(rupees(card.pricePaise ?? 0));
  const lasts = (span: number) =>
    !span ? words.noEnd : span > 24 ? words.days(span / 24) : words.hours(span);
  return (
    <View style={styles.fields}>
      <PickChips
        equal
        options={TYPES.map((key) => ({ key, label: words.types[key] }))}
        value={type}
        onChange={(picked) => picked !== type && onChange({ discountType: picked, discount: '' })}
      />
      {type === 'none' ? null : (
        <>
          <TextField
            label={words.off[type]}
            inputMode={type === 'percent' ? 'numeric' : 'decimal'}
            maxLength={type === 'percent' ? 3 : 9}
            value={discount}
            onChangeText={(typed) => onChange({ discount: typed.replace(/[^\d.]/g, '') })}
            error={!seen && (isChecked || discount !== '') ? problem : null}
            hint={seen && words.membersPay(priceWords(seen, strings) ?? '')}
          />
          <PickChips
            options={HOURS.map((span) => ({ key: String(span), label: lasts(span) }))}
            value={String(hours)}
            onChange={(span) => onChange({ hours: Number(span) })}
          />
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ fields: { gap: 10 } });
