/*
 * Draws two cards of the discount form: what the discount takes off, and the limits it is held to.
 * Neither keeps state: values come from the form in the props, edits go back through set as
 * partial changes, and error texts come from errorOf. What is shown follows the choices in the
 * form, and discountBody makes the same choices again when it builds the request.
 */
import { useStrings } from '@/core/locale/useStrings';
import { FieldAction } from '@/kit/fields/FieldAction';
import { FieldInput } from '@/kit/fields/FieldInput';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';
import { MoneyInput } from '@/kit/fields/MoneyInput';
import { DateBox } from '@/kit/forms/DateBox';
import { PickChips } from '@/kit/forms/PickChips';

import type { DiscountFieldsProps } from './discountForm';

/**
 * Switching kind or discount type hides an input but does not clear it, so a code or percent comes
 * back when the choice is reversed. That is harmless to the request because discountBody reads
 * just the fields of the current choice. The code box takes 30 characters while discountProblems
 * accepts 24 after tidying, so a plain code of 25 letters can be typed and is then reported.
 */
export function DiscountValue({ form, set, errorOf }: DiscountFieldsProps) {
  const words = useStrings().discountForm;
  return (
    <FormCard>
      <FormRow label={words.kind} hint={words.kindHints[form.kind]}>
        <PickChips
          equal
          options={[
            { key: 'coupon', label: words.withCode },
            { key: 'automatic', label: words.automatic },
          ]}
          value={form.kind}
          onChange={(kind) => set({ kind })}
        />
      </FormRow>
      {form.kind === 'coupon' ? (
        <FormRow label={words.code} error={errorOf('code')}>
          <FieldInput
            value={form.code}
            onChangeText={(code) => set({ code })}
            placeholder="DIWALI10"
            autoCapitalize="characters"
            autoCorrect={false}
            maxLength={30}
          />
        </FormRow>
      ) : null}
      <FormRow label={words.takesOff}>
        <PickChips
          equal
          options={[
            { key: 'percent', label: words.aPercent },
            { key: 'amount', label: words.anAmount },
          ]}
          value={form.discountType}
          onChange={(discountType) => set({ discountType })}
        />
      </FormRow>
      {form.discountType === 'percent' ? (
        <FormRow label={words.percent} error={errorOf('percent')}>
          <FieldInput
            value={form.percent}
            onChangeText={(percent) => set({ percent })}
            keyboardType="decimal-pad"
            placeholder="10"
          />
        </FormRow>
      ) : (
        <FormRow label={words.amount} error={errorOf('amount')}>
          <MoneyInput value={form.amount} onChangeText={(amount) => set({ amount })} placeholder="100" />
        </FormRow>
      )}
    </FormCard>
  );
}

export function DiscountLimits({ form, set, errorOf }: DiscountFieldsProps) {
  const words = useStrings().discountForm;
  // The field name does three jobs: key into the form, key into the words and name of the problem,
  // so the three must stay spelled alike. It is called as a function rather than rendered as a
  // component, because a component defined in here would be a new type on each render and its
  // input would be remounted and lose focus.
  const limit = (field: 'usesPerMember' | 'maxUses') => (
    <FormRow optional label={words[field]} error={errorOf(field)}>
      <FieldInput
        value={form[field]}
        onChangeText={(text) => set({ [field]: text })}
        keyboardType="number-pad"
        placeholder={words.noLimit}
      />
    </FormRow>
  );
  // The total limit is offered for coupons alone, matching discountBody, which sends null for it
  // on an automatic discount. Setting the last day back to an empty string is how an end is taken
  // away: it becomes a null validTill.
  return (
    <FormCard title={words.limits}>
      <FormRow optional label={words.minOrder} error={errorOf('minOrder')}>
        <MoneyInput value={form.minOrder} onChangeText={(minOrder) => set({ minOrder })} placeholder="0" />
      </FormRow>
      {limit('usesPerMember')}
      {form.kind === 'coupon' ? limit('maxUses') : null}
      <FormRow
        optional
        label={words.lastDay}
        error={errorOf('lastDay')}
        labelAction={
          form.lastDay ? (
            <FieldAction icon={null} title={words.noEnd} onPress={() => set({ lastDay: '' })} />
          ) : null
        }
      >
        <DateBox value={form.lastDay} onChange={(lastDay) => set({ lastDay })} placeholder={words.noEnd} />
      </FormRow>
    </FormCard>
  );
}
