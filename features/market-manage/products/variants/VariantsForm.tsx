/*
 * Shows the options and variant rows of one product, and opens a sheet to edit either. The fields
 * live in `useVariantsForm`; this component holds only which thing is edited and whether its sheet
 * is open. What the sheets hand back changes the form, and the save button writes it. Two things
 * do not wait for that button: a confirmed removal and the switch for sold-out rows.
 */
import { useState } from 'react';
import { View } from 'react-native';

import type { ManagedProduct, ProductOption } from '@/contract/market';
import { toPaise } from '@/core/format/money';
import { rupees } from '@/core/format/rupees';
import { useStrings } from '@/core/locale/useStrings';
import { ProductImage } from '@/features/market/kit/ProductImage';
import { useHeldProductPrices } from '@/features/selling/useHeldProductPrices';
import { ManagePage } from '@/features/studio/ManagePage';
import { ActionBar } from '@/kit/buttons/ActionBar';
import { Button } from '@/kit/buttons/Button';
import { ButtonRow } from '@/kit/buttons/ButtonRow';
import { Card } from '@/kit/cards/Card';
import { Note } from '@/kit/cards/Note';
import { FieldInput } from '@/kit/fields/FieldInput';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';
import { SwitchRow } from '@/kit/forms/SwitchRow';
import { ListRow } from '@/kit/rows/ListRow';

import { OptionSheet } from './OptionSheet';
import { RowSheet } from './RowSheet';
import { useVariantsForm } from './useVariantsForm';
import { rowTitle, stockOf, type VariantRow } from './variantRows';

interface VariantsFormProps {
  communityId: string;
  product: ManagedProduct;
  onBack: () => void;
}

export function VariantsForm({ communityId, product, onBack }: VariantsFormProps) {
  const { variants: words, market, polishL, courseForm, productForm } = useStrings();
  const [open, setOpen] = useState(false);
  // `open` holds back a refreshed product while a sheet is up. `setRow` and `setOption` find their
  // target by identity, so an exchange of the rows under an open sheet would lose the edit.
  const form = useVariantsForm(communityId, product, open);
  const { options, rows, lowStock } = form;
  const heldPaise = useHeldProductPrices(communityId, [product])[product.id];
  // A held price goes before the stored one. While the price waits and none is held there is
  // nothing to show, so this is null rather than the stored amount.
  const productPrice = product.priceWaits && !heldPaise ? null : rupees(heldPaise || product.pricePaise);
  // Each opening has its own number, so that its sheet starts afresh. With neither, a new option is added.
  const [edited, setEdited] = useState<{ turn: number; option?: ProductOption; row?: VariantRow }>({
    turn: 0,
  });
  // Closing leaves `edited` alone, so the same sheet stays mounted with `open` false and does not
  // turn into another one.
  const sheet = { open, onClose: () => setOpen(false) };
  const { turn, option, row } = edited;

  function edit(what: { option?: ProductOption; row?: VariantRow }) {
    // A finished save fills the form with the answer, and an edit begun meanwhile would be
    // overwritten.
    if (form.saving) return;
    // `what` replaces the former option and row: with `{}` neither is left, and the empty option
    // sheet opens.
    setEdited({ turn: turn + 1, ...what });
    setOpen(true);
  }

  // The line under a row: its price, then its stock or that it is sold out, then what else is to
  // be said.
  function metaOf(each: VariantRow) {
    // Null where the row has no price of its own. Then the product's price stands in, or the words
    // for no price yet.
    const ownPaise = toPaise(each.price);
    const price = ownPaise === null ? (productPrice ?? courseForm.noPriceYet) : rupees(ownPaise);
    const stock = stockOf(each);
    const stored = product.variants.find(({ id }) => id === each.id);
    // `allHeld` belongs to the stored stock. Once another number is typed it no longer applies,
    // and the usual line is shown.
    if (stored?.allHeld && stored.stock === stock) return `${price} · ${productForm.allHeld}`;
    // With a limit of "5", a stock of 5 gets the low-stock note and 6 does not; an empty limit
    // gives none. People waiting are mentioned only when the stock is 0.
    const parts =
      stock > 0
        ? [words.rowMeta(price, stock), lowStock.trim() && stock <= Number(lowStock) && market.lowStock]
        : [words.rowSoldOut(price), each.waiting && words.waiting(each.waiting)];
    // Parts that do not apply are false, empty, undefined or 0, and must not leave a dot behind.
    return parts.filter(Boolean).join(' · ');
  }

  // `turn` is the key of both sheets, so even opening the same row again drops what was typed and
  // not accepted. `others` leaves out the edited option by identity, which works as `option` is
  // the very object from the list.
  return (
    <ManagePage
      title={market.variantsRow}
      subtitle={product.name}
      communityId={communityId}
      purpose={polishL.variantsPurpose}
      onBack={onBack}
      footer={
        <ActionBar>
          <ButtonRow>
            <Button variant="secondary" title={words.addOption} onPress={() => edit({})} />
            <Button title={words.save} loading={form.saving} onPress={form.save} />
          </ButtonRow>
        </ActionBar>
      }
    >
      <View style={{ gap: 12 }}>
        {options.length === 0 ? (
          <Note kitIcon="grid" text={words.none} />
        ) : (
          <Card kind="list" aria-label={words.options}>
            {options.map((each) => (
              <ListRow
                key={each.name}
                last={each === options.at(-1)}
                icon="sliders"
                title={each.name}
                subtitle={each.values.join(', ')}
                chevron
                onPress={() => edit({ option: each })}
              />
            ))}
          </Card>
        )}
        {rows.length > 0 ? (
          <Card kind="list" aria-label={words.rows}>
            {rows.map((each) => (
              <ListRow
                key={rowTitle(each)}
                last={each === rows.at(-1)}
                leading={
                  <ProductImage assetId={each.imageKey ?? product.imageKeys[0]} seed={product.id} size={36} />
                }
                title={rowTitle(each)}
                subtitle={metaOf(each)}
                chevron
                onPress={() => edit({ row: each })}
              />
            ))}
          </Card>
        ) : null}
        <FormCard>
          <FormRow label={words.lowStockAt} hint={words.lowStockHint} optional>
            <FieldInput
              keyboardType="number-pad"
              maxLength={5}
              editable={!form.saving}
              value={lowStock}
              onChangeText={form.setLowStock}
            />
          </FormRow>
          <SwitchRow
            title={words.hideSoldOut}
            meta={words.hideSoldOutLine}
            on={form.hideSoldOut}
            onChange={form.setHideSoldOut}
          />
        </FormCard>
      </View>
      {row ? (
        <RowSheet
          key={turn}
          {...sheet}
          product={product}
          productPrice={productPrice}
          row={row}
          onDone={(now) => form.setRow(row, now)}
          onRemove={() => form.removeRow(row)}
        />
      ) : (
        <OptionSheet
          key={turn}
          {...sheet}
          option={option}
          others={options.filter((each) => each !== option)}
          onDone={(now) => form.setOption(option, now)}
          onRemove={option && (() => form.removeOption(option))}
        />
      )}
    </ManagePage>
  );
}
