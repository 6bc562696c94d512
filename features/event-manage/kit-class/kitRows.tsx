import { useState } from 'react';

import { useStrings } from '@/core/locale/useStrings';
import { FormRow } from '@/kit/fields/FormRow';
import { Sheet } from '@/kit/sheet/Sheet';
import { SheetList } from '@/kit/sheet/SheetList';
import { ListState } from '@/kit/states/ListState';

import { ClearableDateRow } from '../fields/ClearableDateRow';
import { OptionalTextRow } from '../fields/OptionalTextRow';
import { hasNumber, paiseOf } from '../fields/typedNumbers';
import type { FormPart } from '../form/useEventForm';
import { useKitProducts } from './useKitProducts';

export function KitRow({ form }: FormPart) {
  const words = useStrings().eventForm.kitClass;
  const [open, setOpen] = useState(false);
  const { query, products, picked } = useKitProducts(form.communityId, form.values.kitProductId);
  const item = (id: string | null, label: string, stock: number | null = null) => ({
    key: id ?? 'none',
    label,
    meta: stock === null ? undefined : words.kitProductStock(stock),
    picked: id === form.values.kitProductId,
    disabled: stock === 0,
    onPress() {
      form.change({ kitProductId: id });
      setOpen(false);
    },
  });
  return (
    <>
      <FormRow
        label={words.kit}
        value={picked && words.kitFromShop(picked.name)}
        placeholder={words.kitPick}
        // Once they have gone, nobody can book with the kit, however many seats are free.
        hint={picked && picked.stock !== null ? words.kitProductStock(picked.stock) : words.kitHelp}
        chevron={false}
        onPress={() => setOpen(true)}
      />
      <Sheet open={open} onClose={() => setOpen(false)} title={words.kitProduct}>
        <SheetList
          items={[
            item(null, words.kitProductNone),
            ...products.map(({ id, name, stock }) => item(id, name, stock)),
          ]}
        />
        {query.data ? null : <ListState bare tight query={query} empty={null} />}
      </Sheet>
    </>
  );
}

export function KitNoteRow({ form }: FormPart) {
  const words = useStrings().eventForm.kitClass;
  return <OptionalTextRow label={words.kitNote} value={form.values.kitNote} onChange={form.set('kitNote')} />;
}

export function ShipByRow({ form }: FormPart) {
  const words = useStrings().eventForm.kitClass;
  // Nobody pays the price with the kit for a ticket without one.
  const ends = form.values.tiers.some(
    ({ kit, price, classOnly }) => kit && paiseOf(price) > 0 && !hasNumber(classOnly),
  );
  return (
    <ClearableDateRow
      mode="date"
      label={words.shipBy}
      hint={ends ? words.shipByEnds : words.shipByHelp}
      value={form.values.shipBy}
      onChange={form.set('shipBy')}
    />
  );
}
