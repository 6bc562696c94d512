/*
 * Holds the state of the variants form and its writes. `opened` is what the form was filled with
 * and `fields` what it shows now; a save sends both, so that only real changes are laid over the
 * stored product. After a save, or when a newer product comes to an untouched form, both are set
 * anew together and the guard is rebased. Edits to options go through `rebuildRows`, which keeps
 * the rows in step with them.
 */
import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';

import type { ManagedProduct, ProductOption } from '@/contract/market';
import { useStrings } from '@/core/locale/useStrings';
import { confirmAction } from '@/core/overlays/confirmAction';
import { useMutation } from '@/core/writes/useMutation';
import { useKeptForm } from '@/features/posts/writing/useKeptForm';
import { reportSaveFailure } from '@/features/studio/saveNotes';
import { showToast } from '@/kit/dialogs/showToast';
import { useLeaveGuard } from '@/kit/layout/useLeaveGuard';

import { changeProduct, showSavedProduct } from '../productCalls';
import { saveVariants, type VariantFields, variantFieldsOf } from './saveVariants';
import { rebuildRows, renameInRows, rowTitle, stockOf, type VariantRow } from './variantRows';

/** `editing`: a size or an option is open in its sheet. */
export function useVariantsForm(communityId: string, product: ManagedProduct, editing: boolean) {
  const client = useQueryClient();
  const { forms, productForm, variants: words } = useStrings();
  const [opened, setOpened] = useState(() => variantFieldsOf(product));
  const [fields, setFields] = useState(opened);
  const { options, rows } = fields;
  const guard = useLeaveGuard(fields);
  // The page stays open after a save: until something is changed on it, it shows what has sold meanwhile.
  const [shown, setShown] = useState(product);
  // Set during render, so the old numbers are not painted first. `setShown` makes the condition
  // false on the next pass, which ends the loop. Unsaved changes or an open sheet keep the form as
  // it is.
  if (product !== shown && !editing && !guard.dirty) {
    const now = variantFieldsOf(product);
    setShown(product);
    setOpened(now);
    setFields(now);
    guard.rebase();
  }
  const unsaved = guard.dirty ? { opened, fields } : null;
  // What is on sale sells meanwhile: its pieces are counted anew.
  useKeptForm(product.status === 'draft' ? `sizes.${product.id}` : undefined, { unsaved }, (kept) => {
    if (!kept.unsaved) return;
    // The base comes back with the fields: against today's product, changes made elsewhere would
    // look like the user's own.
    setOpened(kept.unsaved.opened);
    setFields(kept.unsaved.fields);
  });
  const onError = (error: Error) => reportSaveFailure(error, forms);

  const write = useMutation({
    networkMode: 'always',
    mutationFn: (typed: VariantFields) => saveVariants(communityId, product.id, { opened, typed }),
    onSuccess: (saved) => {
      // With the ids of the new variants: the next save must not make them again.
      const stored = variantFieldsOf(saved);
      setOpened(stored);
      setFields(stored);
      guard.rebase();
      showSavedProduct(client, communityId, saved);
      showToast(words.saved, { icon: 'check', tone: 'done' });
    },
    onError,
  });
  // The switch is written at once and without the other fields. Writes with the same scope id run
  // one after another, so quick presses arrive in order.
  const hide = useMutation({
    networkMode: 'always',
    scope: { id: `hide sold out ${product.id}` },
    mutationFn: (hideSoldOut: boolean) => changeProduct(communityId, product.id, { hideSoldOut }),
    onSuccess: (saved) => showSavedProduct(client, communityId, saved),
    onError,
  });

  function save(next: VariantFields) {
    // Before the checks, so that a confirmed removal shows in the form even if no write follows.
    setFields(next);
    // New rows start at stock 0. If a product with 12 pieces gets its first sizes S and M, saving
    // them untouched would leave nothing to sell, so at least one row needs a stock first.
    const isFirstOption = product.variants.length === 0 && product.stock !== 0 && next.rows.length > 0;
    if (isFirstOption && next.rows.every((row) => stockOf(row) === 0))
      showToast(words.needStock, { icon: 'alert', tone: 'failed' });
    else if (!write.isPending) write.mutate(next);
  }

  const askToRemove = (name: string, message: string, next: VariantFields) =>
    confirmAction({
      title: words.removeTitle(name),
      message,
      confirmLabel: words.remove,
      cancelLabel: productForm.keep,
      destructive: true,
      // `next` was worked out when the question was asked and is saved at once, together with
      // other unsaved fields.
      onConfirm: () => save(next),
    });

  // While the switch is being written it shows the value on its way; if that fails, it falls back
  // to the product's own.
  return {
    ...fields,
    saving: write.isPending,
    save: () => save(fields),
    setLowStock: (lowStock: string) => setFields({ ...fields, lowStock }),
    hideSoldOut: hide.isPending ? hide.variables : product.hideSoldOut,
    setHideSoldOut: (on: boolean) => hide.mutate(on),
    // Found by identity: `was` must be the object from the present rows, not a copy.
    setRow: (was: VariantRow, now: VariantRow) =>
      setFields({ ...fields, rows: rows.map((row) => (row === was ? now : row)) }),
    setOption(was: ProductOption | undefined, now: ProductOption) {
      const next = was ? options.map((each) => (each === was ? now : each)) : [...options, now];
      // Only an option that was there before can have been renamed; for an added one the rows go
      // on as they are.
      const named = was ? renameInRows(rows, was, now, product.name) : rows;
      setFields({ ...fields, options: next, rows: rebuildRows(named, next, product.name) });
    },
    removeOption(option: ProductOption) {
      const rest = options.filter((each) => each !== option);
      const next = { ...fields, options: rest, rows: rebuildRows(rows, rest, product.name) };
      // Without a last option `rebuildRows` gives no rows at all, so that case has its own
      // warning.
      askToRemove(option.name, rest.length > 0 ? words.removeOption : words.removeLastOption, next);
    },
    removeRow: (row: VariantRow) =>
      askToRemove(rowTitle(row), words.removeRow, { ...fields, rows: rows.filter((each) => each !== row) }),
  };
}
