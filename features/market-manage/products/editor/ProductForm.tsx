/*
 * Builds the editor page for a product, new or stored. `ProductForm` gets one `form` object from
 * `useProductForm` and hands it to the cards, which read and write the same typed fields through
 * it. The kind decides whether parcel or download fields are shown. Saving a draft, publishing and
 * archiving go through the same `finish`, told apart by the status they ask for.
 */
import { useRouter } from 'expo-router';
import { View } from 'react-native';

import type { ManagedProduct } from '@/contract/market';
import { toPaise } from '@/core/format/money';
import { useStrings } from '@/core/locale/useStrings';
import { confirmAction } from '@/core/overlays/confirmAction';
import { IntakeEntry } from '@/features/intake/manage/IntakeEntry';
import { IncludedGroupsCard } from '@/features/selling/IncludedGroupsCard';
import { inSecondPlace, secondCategory, shopSplitWords } from '@/features/market/nicheShop';
import { DetailsField } from '@/features/studio/details/DetailsField';
import { WriteWithAi, WriteWithAiNote } from '@/features/studio/details/WriteWithAi';
import { ManagePage } from '@/features/studio/ManagePage';
import { UnlistedNote } from '@/features/studio/UnlistedNote';
import { WhatsOnSwitch } from '@/features/studio/WhatsOnSwitch';
import { ActionBar } from '@/kit/buttons/ActionBar';
import { Button } from '@/kit/buttons/Button';
import { ButtonRow } from '@/kit/buttons/ButtonRow';
import { Note } from '@/kit/cards/Note';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';
import { PickChips } from '@/kit/forms/PickChips';
import { byCode } from '@/strings/byCode';

import { leaveMarketForm } from '../leaveMarketForm';
import { PhotoGrid } from '../photos/PhotoGrid';
import { DownloadFields } from './DownloadFields';
import { MoneyRow, TextRow } from './formRows';
import { ParcelFields } from './ParcelFields';
import type { Prices } from './productFields';
import { useKept } from './useKept';
import { type ProductEditing, useProductForm } from './useProductForm';

interface ProductFormProps {
  communityId: string;
  /**
   * Null for a new one. The archive button, the intake entry and the what's-on switch need a
   * stored id, so they are absent then.
   */
  product: ManagedProduct | null;
  /**
   * Prices that waited on this phone. `EditProductView` passes them just for a product whose price
   * may wait, so that an old held price cannot cover one the platform has.
   */
  held?: Prices | null;
  category?: string;
}

export function ProductForm({ communityId, product, held = null, category }: ProductFormProps) {
  const router = useRouter();
  const { productForm: words, forms, canSell } = useStrings();
  // The state of the whole page starts here. `EditProductView` gives a stored product's view its
  // id as key, so another product mounts a fresh form and does not inherit what was typed for the
  // last one.
  const form = useProductForm(communityId, product, held, category);
  // `saving` is compared with a status, so the spinner shows on the button whose save is under
  // way: 'draft', 'active' or 'archived'.
  const { fields, saving, finish } = form;
  // Asks before anything is sent; `finish` runs from the confirmation.
  const archive = () =>
    confirmAction({
      title: words.archiveTitle,
      message: words.archiveBody,
      confirmLabel: words.archive,
      cancelLabel: words.keep,
      destructive: true,
      onConfirm: () => finish('archived'),
    });
  // An active product has no draft button, and its one main button saves it as 'active' again.
  // `isFree` follows the typed price and compares with 0 exactly: an empty price gives null and is
  // not taken for free. The intake entry goes by the stored price instead, so a newly typed one
  // counts there after a save.
  return (
    <ManagePage
      title={product ? words.editTitle : words.newTitle}
      communityId={communityId}
      onBack={() => leaveMarketForm(router, communityId)}
      footer={
        <ActionBar>
          <ButtonRow>
            {product?.status === 'active' ? null : (
              <Button
                variant="secondary"
                title={forms.saveDraft}
                loading={saving === 'draft'}
                onPress={() => finish('draft')}
              />
            )}
            <Button
              title={product?.status === 'active' ? words.save : forms.publish}
              loading={saving === 'active'}
              onPress={() => finish('active')}
            />
          </ButtonRow>
        </ActionBar>
      }
    >
      <View style={{ gap: 12 }}>
        <UnlistedNote unlisted={product?.platformUnlisted} />
        {form.holdsPrice ? <Note kitIcon="shield" tone="gold" text={canSell.blocked} /> : null}
        <About form={form} />
        <WriteWithAiNote />
        <Price form={form} />
        {fields.kind === 'physical' ? <ParcelFields form={form} /> : <DownloadFields form={form} />}
        <Audience form={form} />
        <IncludedGroupsCard
          communityId={communityId}
          productId={product?.id ?? null}
          isFree={toPaise(fields.price) === 0}
          pending={form.picks}
          onPending={form.setPicks}
        />
        {product ? (
          <IntakeEntry
            communityId={communityId}
            ownerType="product"
            owners={[{ id: product.id, name: product.name, free: product.pricePaise === 0 }]}
          />
        ) : null}
        {product ? <WhatsOnSwitch communityId={communityId} kind="product" id={product.id} /> : null}
        {product && product.status !== 'archived' ? (
          <Button variant="quiet" title={words.archive} loading={saving === 'archived'} onPress={archive} />
        ) : null}
      </View>
    </ManagePage>
  );
}

/**
 * The kind can be picked only while `kindIsOpen`. It is sent once, at creation, and the body of a
 * later change has no place for it. A text from `WriteWithAi` replaces the description through the
 * same `set` as typing does, and the description in turn serves `DetailsField` as its facts.
 */
function About({ form }: { form: ProductEditing }) {
  const { productForm: words, forms } = useStrings();
  const { communityId, fields, set } = form;
  return (
    <FormCard>
      {form.kindIsOpen ? (
        <FormRow label={words.kind} hint={forms.optionMeta[fields.kind]}>
          <PickChips
            equal
            options={(['physical', 'digital'] as const).map((key) => ({ key, label: words.kinds[key] }))}
            value={fields.kind}
            onChange={set('kind')}
          />
        </FormRow>
      ) : null}
      <TextRow form={form} field="name" label={words.name} maxLength={120} />
      <PhotoGrid photos={form.photos} />
      <TextRow
        form={form}
        field="description"
        label={words.description}
        maxLength={2000}
        multiline
        labelAction={
          <WriteWithAi
            communityId={communityId}
            kind="product"
            name={fields.name}
            text={fields.description}
            onUse={set('description')}
          />
        }
      />
      <DetailsField
        communityId={communityId}
        kind="product"
        title={fields.name}
        facts={fields.description}
        placeholder={words.detailsPh}
        value={fields.details}
        onChange={set('details')}
      />
    </FormCard>
  );
}

/**
 * The crossed check of both rows is in `problemsOf`: an `mrp` of 300 beside a price of 349 is
 * refused, while an empty one passes.
 */
function Price({ form }: { form: ProductEditing }) {
  const words = useStrings().productForm;
  // `useKept(form)` returns a function, called here with the price as typed; with no result the
  // general hint is shown.
  const kept = useKept(form)(form.fields.price);
  return (
    <FormCard>
      <MoneyRow
        form={form}
        field="price"
        label={words.price}
        hint={kept ? words.youKeep(kept) : words.priceHint}
      />
      <MoneyRow form={form} field="mrp" label={words.mrp} hint={words.mrpHint} optional />
    </FormCard>
  );
}

/**
 * The text row and the chips below it edit the same `category`, so a shop can take a ready word or
 * write its own.
 */
function Audience({ form }: { form: ProductEditing }) {
  // Kept whole as well as taken apart, because `shopSplitWords` needs the full set of strings.
  const strings = useStrings();
  const { productForm: words, forms, qa1 } = strings;
  const { fields, set } = form;
  // Undefined as long as `form.community` is; no ready words are then looked up by niche.
  const niche = form.community?.niche;
  // What stands in the shop's second place has one word for it, whatever the place is called.
  const second = secondCategory(niche);
  // A ready word is its own key, so choosing it stores the label itself. The second place is
  // different: its stored key stays the same while the label follows the shop's wording, with the
  // key as fallback.
  const categories = [
    ...(byCode(qa1.categoryChips, niche ?? '') ?? []).map((label) => ({ key: label, label })),
    ...(second ? [{ key: second as string, label: shopSplitWords(strings, niche)?.second ?? second }] : []),
  ];
  // The chip for the second place is marked whenever `inSecondPlace` says the product stands
  // there, even if its category is written differently. Otherwise the category itself is compared
  // with the keys.
  return (
    <FormCard>
      <FormRow
        label={words.visibility}
        hint={fields.visibility === 'everyone' ? forms.optionMeta.everyone : forms.optionMeta.paidOnly}
      >
        <PickChips
          equal
          options={(['everyone', 'paid_members'] as const).map((key) => ({ key, label: words.seenBy[key] }))}
          value={fields.visibility}
          onChange={set('visibility')}
        />
      </FormRow>
      <TextRow form={form} field="category" label={words.category} maxLength={40} optional />
      {categories.length > 0 ? (
        <PickChips
          options={categories}
          value={(inSecondPlace(niche, fields) && second) || fields.category}
          onChange={set('category')}
        />
      ) : null}
    </FormCard>
  );
}
