import { FieldInput, type FieldInputProps } from '@/kit/fields/FieldInput';
import { FormRow, type FormRowProps } from '@/kit/fields/FormRow';
import { MoneyInput } from '@/kit/fields/MoneyInput';

import type { ProductFields } from './productFields';
import type { ProductEditing } from './useProductForm';

type TextField = { [Field in keyof ProductFields]: string extends ProductFields[Field] ? Field : never };

interface RowProps extends Pick<FormRowProps, 'label' | 'hint' | 'optional' | 'labelAction'> {
  form: ProductEditing;
  field: TextField[keyof ProductFields];
}

type InputProps = Pick<FieldInputProps, 'placeholder' | 'maxLength' | 'keyboardType' | 'multiline'>;

export function TextRow({
  form,
  field,
  label,
  hint,
  optional,
  labelAction,
  ...input
}: RowProps & InputProps) {
  return (
    <FormRow
      label={label}
      hint={hint}
      optional={optional}
      labelAction={labelAction}
      error={form.errorOf(field)}
    >
      <FieldInput
        aria-label={label}
        grow
        value={form.fields[field] ?? ''}
        onChangeText={form.set(field)}
        {...input}
      />
    </FormRow>
  );
}

export function MoneyRow({ form, field, ...row }: RowProps) {
  return (
    <FormRow {...row} error={form.errorOf(field)}>
      <MoneyInput
        aria-label={row.label}
        maxLength={12}
        value={form.fields[field] ?? ''}
        onChangeText={form.set(field)}
      />
    </FormRow>
  );
}
