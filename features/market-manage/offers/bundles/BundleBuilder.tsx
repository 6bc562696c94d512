/*
 * Shows the form for a bundle, new or saved. `SavedBundle` waits for the product before it mounts
 * `BundleForm`, which holds the typed texts and the chosen items in its state. The contents list
 * hands changed items back into that state, and the two footer buttons send it through
 * `useSaveBundle` as a draft or as active. After a save the form releases its leave guard, goes
 * back to the offers and tells what came of it.
 */
import { useRouter } from 'expo-router';
import { useState } from 'react';
import { View } from 'react-native';

import type { ManagedProduct } from '@/contract/market';
import { toPaise } from '@/core/format/money';
import { useStrings } from '@/core/locale/useStrings';
import { manageProductQuery } from '@/core/queries/market';
import { useOpened } from '@/core/writes/useOpened';
import { useKeptForm } from '@/features/posts/writing/useKeptForm';
import { ManagePage } from '@/features/studio/ManagePage';
import { ManagePageLoading } from '@/features/studio/ManagePageLoading';
import { reportSaveFailure, showDraftSaved } from '@/features/studio/saveNotes';
import { HeldPriceNote } from '@/features/selling/HeldPriceNote';
import { useAskToVerify } from '@/features/selling/sellGate';
import { UnlistedNote } from '@/features/studio/UnlistedNote';
import { ActionBar } from '@/kit/buttons/ActionBar';
import { Button } from '@/kit/buttons/Button';
import { ButtonRow } from '@/kit/buttons/ButtonRow';
import { showToast } from '@/kit/dialogs/showToast';
import { FieldInput } from '@/kit/fields/FieldInput';
import { FormCard } from '@/kit/fields/FormCard';
import { FormPair } from '@/kit/fields/FormPair';
import { FormRow } from '@/kit/fields/FormRow';
import { MoneyInput } from '@/kit/fields/MoneyInput';
import { useLeaveGuard } from '@/kit/layout/useLeaveGuard';
import { goBack } from '@/shell/goBack';
import { toHref } from '@/shell/toHref';

import { BundleContents } from './BundleContents';
import { bundleFormOf } from './bundleForm';
import { useSaveBundle } from './useSaveBundle';

/** With a `productId` it changes that bundle. */
export const BundleBuilder = ({ communityId, productId }: { communityId: string; productId?: string }) =>
  productId ? (
    <SavedBundle key={productId} communityId={communityId} productId={productId} />
  ) : (
    <BundleForm communityId={communityId} />
  );

/**
 * The form is mounted only once there is data, because it copies `saved` into its fields at its
 * first render and a later value would not reach them. Until then the loading page stands in, with
 * the error and a way to retry.
 */
function SavedBundle({ communityId, productId }: { communityId: string; productId: string }) {
  const { editTitle } = useStrings().bundleForm;
  const { data, error, refetch } = useOpened(manageProductQuery(communityId, productId));
  return data ? (
    <BundleForm communityId={communityId} saved={data} />
  ) : (
    <ManagePageLoading
      title={editTitle}
      communityId={communityId}
      error={error}
      onRetry={() => void refetch()}
    />
  );
}

function BundleForm({ communityId, saved }: { communityId: string; saved?: ManagedProduct }) {
  const router = useRouter();
  const { bundleForm: words, forms } = useStrings();
  const askToVerify = useAskToVerify(communityId);
  // What the fields held when the page opened. It has no setter and must stay as it was, since the
  // save gets it beside the typed form to tell the person's own changes from the rest.
  const [opened] = useState(() => bundleFormOf(saved));
  const [form, setForm] = useState(opened);
  // Merges into the newest state, so two changes made before the next render do not undo one
  // another.
  const set = (change: Partial<typeof form>) => setForm((now) => ({ ...now, ...change }));
  const guard = useLeaveGuard(form);
  const saving = useSaveBundle(communityId, saved);
  // A key is given only for a new bundle that is not saved yet, one for each community. Once the
  // save succeeds it falls away, and a bundle opened by its `productId` has none.
  useKeptForm(saved || saving.isSuccess ? undefined : `bundle.${communityId}`, form, setForm);
  const pricePaise = toPaise(form.price);
  const mrpPaise = toPaise(form.mrp);
  // The first check that fails gives its words, and false is left when none does. An MRP is looked
  // at only when typed and must be above the price: at a price of 500 an MRP of 500 is refused.
  // One that `toPaise` turns into null counts as 0 and is refused too.
  const whyNot =
    (!form.name.trim() && forms.needName) ||
    (form.items.length < 2 && words.needItems) ||
    (pricePaise === null && words.needPrice) ||
    (form.mrp !== '' && (mrpPaise ?? 0) <= (pricePaise ?? 0) && words.mrpTooLow);

  function save(status: 'active' | 'draft') {
    // Covers both buttons: while a draft is being saved, a press on the other one is dropped as
    // well.
    if (saving.isPending) return;
    saving.mutate(
      { opened, typed: form, status },
      {
        onSuccess(answer) {
          // The guard is let go first, as the next line leaves the page with the typed form still
          // in state.
          guard.release();
          goBack(router, toHref(`/community/${communityId}/market/manage?tab=offers`));
          // The answer may have another status than the one asked for: `useSaveBundle` can send an
          // 'active' bundle again as 'draft' for a creator who is not verified. The person is then
          // asked to verify instead of being told that it is on sale.
          if (answer.status !== status) askToVerify({ saved: true });
          else if (status === 'draft') showDraftSaved(forms);
          else showToast(words.onSale, { icon: 'check' });
        },
        onError: (error) => reportSaveFailure(error, forms),
      },
    );
  }
  // `variables` holds the input of the save under way, so the button that was pressed shows as
  // loading and its neighbour does not.
  const button = (status: 'active' | 'draft') => ({
    whyNot,
    loading: saving.isPending && saving.variables.status === status,
    onPress: () => save(status),
  });
  // For a bundle already on sale the two buttons keep their statuses but change their words:
  // 'draft' takes it off sale, 'active' saves it where it stands.
  const isOut = saved?.status === 'active';

  return (
    <ManagePage
      title={saved ? words.editTitle : words.title}
      communityId={communityId}
      purpose={words.purpose}
      footer={
        <ActionBar>
          <ButtonRow>
            <Button
              variant="secondary"
              title={isOut ? words.takeOff : forms.saveDraft}
              {...button('draft')}
            />
            <Button title={isOut ? words.save : forms.publish} {...button('active')} />
          </ButtonRow>
        </ActionBar>
      }
    >
      <View style={{ gap: 12 }}>
        <UnlistedNote unlisted={saved?.platformUnlisted} />
        <FormCard>
          <FormRow label={words.name}>
            <FieldInput
              value={form.name}
              onChangeText={(name) => set({ name })}
              placeholder={words.nameExample}
              maxLength={120}
            />
          </FormRow>
          <FormRow optional label={words.about}>
            <FieldInput
              multiline
              grow
              value={form.description}
              onChangeText={(description) => set({ description })}
              maxLength={2000}
            />
          </FormRow>
          <FormPair>
            <FormRow label={words.price}>
              <MoneyInput value={form.price} onChangeText={(price) => set({ price })} />
            </FormRow>
            <FormRow optional label={words.mrp}>
              <MoneyInput value={form.mrp} onChangeText={(mrp) => set({ mrp })} />
            </FormRow>
          </FormPair>
          {pricePaise ? <HeldPriceNote communityId={communityId} status={saved?.status} /> : null}
        </FormCard>
        <BundleContents communityId={communityId} items={form.items} onChange={(items) => set({ items })} />
      </View>
    </ManagePage>
  );
}
