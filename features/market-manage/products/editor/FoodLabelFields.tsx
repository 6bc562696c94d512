/*
 * Draws the card for a food's label: the mark chips, four text rows and the licence number. It
 * keeps no state; values come from `form.fields` and go back through `form.set`. `ParcelFields`
 * shows it while `foodOn` is set, and `saveBodyOf` sends a label just for a physical product with
 * that switch on.
 */
import { useStrings } from '@/core/locale/useStrings';
import { FieldInput } from '@/kit/fields/FieldInput';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';
import { PickChips } from '@/kit/forms/PickChips';

import { TextRow } from './formRows';
import type { ProductEditing } from './useProductForm';

/**
 * A mark may be left out: pressing the chosen chip again stores undefined, and `foodLabelOf` then
 * omits `veg`.
 */
const MARKS = ['veg', 'egg', 'non_veg'] as const;

export function FoodLabelFields({ form }: { form: ProductEditing }) {
  const words = useStrings().market.foodLabel;
  // `licence` fills the number field while `fssaiNumber` is null. A number that was typed and
  // cleared is '', which `??` lets stand, so the licence does not come back under the typist's
  // hands.
  const { fields, set, licence } = form;
  return (
    <FormCard title={words.title} footer={words.hint}>
      <FormRow label={words.mark}>
        <PickChips
          options={MARKS.map((key) => ({ key, label: words.vegKinds[key] }))}
          value={fields.veg}
          onChange={(mark) => set('veg')(mark === fields.veg ? undefined : mark)}
        />
      </FormRow>
      <TextRow form={form} field="netQuantity" label={words.netQuantity} maxLength={40} placeholder="100 g" />
      <TextRow
        form={form}
        field="ingredients"
        label={words.ingredients}
        maxLength={600}
        placeholder={words.ingredientsPh}
        multiline
      />
      <TextRow
        form={form}
        field="allergens"
        label={words.allergens}
        maxLength={200}
        placeholder={words.allergensPh}
      />
      <TextRow
        form={form}
        field="bestBefore"
        label={words.bestBefore}
        maxLength={60}
        placeholder={words.bestBeforePh}
      />
      <FormRow
        label={words.fssai}
        hint={fields.fssaiNumber === null && licence ? words.fromCredentials : null}
      >
        <FieldInput
          aria-label={words.fssai}
          keyboardType="number-pad"
          maxLength={20}
          placeholder="10012345678901"
          value={fields.fssaiNumber ?? licence ?? ''}
          onChangeText={set('fssaiNumber')}
        />
      </FormRow>
    </FormCard>
  );
}
