/*
 * Edits a copy of one variant row: stock, price, code, restock day and picture. Changes stay in
 * the sheet's own state until done is pressed; then the row goes to `onDone` and the sheet closes.
 * Closing it otherwise leaves the form's row as it was.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { ManagedProduct } from '@/contract/market';
import { useStrings } from '@/core/locale/useStrings';
import { ProductImage } from '@/features/market/kit/ProductImage';
import { FieldInput } from '@/kit/fields/FieldInput';
import { FormRow } from '@/kit/fields/FormRow';
import { MoneyInput } from '@/kit/fields/MoneyInput';
import { Press } from '@/kit/press/Press';
import { radius } from '@/kit/theme/sizes';
import { useTheme } from '@/kit/theme/useTheme';

import { DayRow } from '../DayRow';
import { isUnreadable, wholeOf } from '../typedValues';
import { EditSheet, type SheetState } from './EditSheet';
import { rowTitle, type VariantRow } from './variantRows';

interface RowSheetProps extends SheetState {
  /**
   * Gives the pictures to choose from; without any, that field is left out.
   */
  product: ManagedProduct;
  /** Null before it is set. */
  productPrice: string | null;
  row: VariantRow;
  onDone: (row: VariantRow) => void;
  /**
   * Passed on within `sheet` to `EditSheet`, which closes before it calls this.
   */
  onRemove: () => void;
}

export function RowSheet({ product, productPrice, row: opened, onDone, ...sheet }: RowSheetProps) {
  const { c } = useTheme();
  const { variants: words, productForm, forms } = useStrings();
  // The given row is read only when the sheet mounts, so another row needs a new `key`.
  const [row, setRow] = useState(opened);
  const [tried, setTried] = useState(false);
  // Builds on the latest state, so that two changes in a row do not undo each other.
  const set = (change: Partial<VariantRow>) => setRow((now) => ({ ...now, ...change }));
  const done = () => {
    // An empty price passes, since it stands for the product's price. Only text that gives no
    // amount keeps the sheet open and shows the error.
    if (isUnreadable(row.price)) return setTried(true);
    // Only the digits count: "1,200" is stored as "1200", and an empty field as "0".
    onDone({ ...row, stock: String(wholeOf(row.stock)) });
    sheet.onClose();
  };
  // The pictures act as radio buttons, but pressing the chosen one again clears the choice, and
  // the row has no picture of its own.
  return (
    <EditSheet {...sheet} title={rowTitle(row)} onDone={done}>
      <FormRow label={productForm.stock}>
        <FieldInput
          keyboardType="number-pad"
          maxLength={7}
          selectTextOnFocus
          value={row.stock}
          onChangeText={(stock) => set({ stock })}
        />
      </FormRow>
      <FormRow
        label={productForm.price}
        hint={productPrice && words.priceHint(productPrice)}
        error={tried && isUnreadable(row.price) ? productForm.problems.amount : null}
      >
        <MoneyInput maxLength={12} value={row.price} onChangeText={(price) => set({ price })} />
      </FormRow>
      <FormRow label={words.code} optional>
        <FieldInput
          autoCapitalize="characters"
          maxLength={60}
          value={row.sku}
          onChangeText={(sku) => set({ sku })}
        />
      </FormRow>
      <DayRow
        label={productForm.restockOn}
        value={row.restockOn}
        onChange={(restockOn) => set({ restockOn })}
      />
      {product.imageKeys.length > 0 ? (
        <FormRow label={words.picture} optional>
          <View style={styles.pictures}>
            {product.imageKeys.map((key, at, all) => (
              <Press
                key={key}
                role="radio"
                aria-label={forms.photos.sheetTitle(at + 1, all.length)}
                aria-checked={key === row.imageKey}
                onPress={() => set({ imageKey: key === row.imageKey ? undefined : key })}
                style={[styles.picture, { borderColor: key === row.imageKey ? c.primary : 'transparent' }]}
              >
                <ProductImage assetId={key} size={56} />
              </Press>
            ))}
          </View>
        </FormRow>
      ) : null}
    </EditSheet>
  );
}

/**
 * Padding 2 and border 2 put the frame 4 outside the picture, so its radius is 4 larger. The
 * border is there even when transparent, so that choosing a picture moves nothing.
 */
const styles = StyleSheet.create({
  pictures: { flexDirection: 'row', flexWrap: 'wrap', gap: 4 },
  picture: { padding: 2, borderWidth: 2, borderRadius: radius.inner + 4 },
});
