/*
 * Renders the part of the product form that concerns a parcel: stock and delivery, a fold of
 * further options, and the food label card while its switch is on. What is typed lives in the
 * shared `form`; the course catalogue is queried here. `ProductForm` shows these fields while the
 * kind is 'physical', and `saveBodyOf` sends null for shipping and stock otherwise. Variants are
 * edited on a page of their own.
 */
import { useQuery } from '@tanstack/react-query';
import { useRouter } from 'expo-router';

import { useStrings } from '@/core/locale/useStrings';
import { catalogueQuery } from '@/core/queries/courses';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';
import { MoreOptions } from '@/kit/forms/MoreOptions';
import { PickChips } from '@/kit/forms/PickChips';
import { SwitchRow } from '@/kit/forms/SwitchRow';
import { toHref } from '@/shell/toHref';

import { DayRow } from '../DayRow';
import { FoodLabelFields } from './FoodLabelFields';
import { MoneyRow, TextRow } from './formRows';
import { useKept } from './useKept';
import type { ProductEditing } from './useProductForm';

/** What only something that is posted has. */
export function ParcelFields({ form }: { form: ProductEditing }) {
  // Leads to the variants page, whose address needs the id of a stored product. Before the first
  // save that row has no press and shows a text instead.
  const router = useRouter();
  const { productForm: words, market, forms } = useStrings();
  const { communityId, product, fields, set } = form;
  // Zero for a new product too. Once there are variants, the product's own stock and restock rows
  // go, as variants carry their own. `parcelOf` keeps the same rule for the date: it is sent for a
  // stored product without variants.
  const variants = product?.variants.length ?? 0;
  // Worked out from the fee as it is typed; without a result the row falls back to its general
  // hint.
  const kept = useKept(form)(fields.fee);
  return (
    <>
      <FormCard title={words.stockAndDelivery}>
        {variants === 0 ? (
          <TextRow
            form={form}
            field="stock"
            label={words.stock}
            hint={product?.allHeld ? words.allHeld : words.stockHint}
            keyboardType="number-pad"
            maxLength={7}
          />
        ) : null}
        {product && variants === 0 ? (
          <DayRow label={words.restockOn} value={fields.restockOn} onChange={set('restockOn')} />
        ) : null}
        {product ? (
          <FormRow
            label={market.variantsRow}
            value={market.variantsHint(variants)}
            onPress={() =>
              router.push(toHref(`/community/${communityId}/market/manage/variants?productId=${product.id}`))
            }
          />
        ) : (
          <FormRow label={market.variantsRow} value={words.saveDraftFirst} />
        )}
        <MoneyRow
          form={form}
          field="fee"
          label={words.fee}
          hint={kept ? words.youKeepOfFee(kept) : words.feeHint}
        />
        <MoneyRow form={form} field="freeAbove" label={words.freeAbove} optional />
        <TextRow
          form={form}
          field="dispatch"
          label={words.dispatch}
          placeholder="3–5"
          maxLength={10}
          optional
        />
      </FormCard>
      <MoreOptions title={forms.moreOptions} summary={words.moreOfParcel} initiallyOpen={fields.foodOn}>
        <TextRow form={form} field="sizeRange" label={words.sizeRange} maxLength={60} />
        <TextRow form={form} field="material" label={words.material} maxLength={60} />
        <TextRow form={form} field="care" label={words.care} maxLength={120} />
        <LinkedCourse form={form} />
        <SwitchRow title={words.wrap} meta={words.wrapLine} on={fields.wrapOn} onChange={set('wrapOn')} />
        {fields.wrapOn ? (
          <TextRow form={form} field="wrapLabel" label={words.wrapLabel} maxLength={60} />
        ) : null}
        {fields.wrapOn ? <MoneyRow form={form} field="wrapFee" label={words.wrapFee} optional /> : null}
        <SwitchRow title={words.food} meta={words.foodLine} on={fields.foodOn} onChange={set('foodOn')} />
      </MoreOptions>
      {fields.foodOn ? <FoodLabelFields form={form} /> : null}
    </>
  );
}

/**
 * Chip keys are strings, so "no course" is '' among the chips and null in the form; both
 * directions are converted here.
 */
function LinkedCourse({ form: { communityId, fields, set } }: { form: ProductEditing }) {
  const words = useStrings().productForm;
  const courses = useQuery(catalogueQuery(communityId)).data ?? [];
  // With nothing to link the row is left out, also while the catalogue loads. A course that is
  // already linked keeps it in view, or the link could not be taken off.
  if (courses.length === 0 && !fields.linkedCourseId) return null;
  return (
    <FormRow label={words.course}>
      <PickChips
        options={[
          { key: '', label: words.noCourse },
          ...courses.map(({ id, title }) => ({ key: id, label: title })),
        ]}
        value={fields.linkedCourseId ?? ''}
        onChange={(id) => set('linkedCourseId')(id || null)}
      />
    </FormRow>
  );
}
