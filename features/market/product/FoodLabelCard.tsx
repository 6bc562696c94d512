/*
 * Lists the food details of a product as labelled rows in a card, leaving out those that are not
 * filled in.
 */
import type { StyleProp, ViewStyle } from 'react-native';

import type { FoodLabel } from '@/contract/market';
import { useStrings } from '@/core/locale/useStrings';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';

export function FoodLabelCard({ label, style }: { label: Partial<FoodLabel>; style?: StyleProp<ViewStyle> }) {
  const texts = useStrings().market.foodLabel;
  // The label may be partial, as its type allows, so an undefined or empty value drops its row.
  // The mark is translated from its kind first, and the other values are shown as they were
  // entered.
  const rows = [
    { label: texts.mark, value: label.veg && texts.vegKinds[label.veg] },
    { label: texts.netQuantity, value: label.netQuantity },
    { label: texts.ingredients, value: label.ingredients },
    { label: texts.allergens, value: label.allergens },
    { label: texts.bestBefore, value: label.bestBefore },
    { label: texts.fssai, value: label.fssaiNumber },
  ].filter(({ value }) => value);
  // Without a single filled row the card would be a bare title, so none is drawn.
  if (rows.length === 0) return null;
  return (
    <FormCard title={texts.title} style={style}>
      {rows.map((row) => (
        <FormRow key={row.label} {...row} />
      ))}
    </FormCard>
  );
}
