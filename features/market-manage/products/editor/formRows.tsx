/*
 * Draws one labelled row of the product form, for text or for money, and ties it to a field by
 * name: value, change and error all come from the `form` it is given.
 */
import { FieldInput, type FieldInputProps } from '@/kit/fields/FieldInput';
import { FormRow, type FormRowProps } from '@/kit/fields/FormRow';
import { MoneyInput } from '@/kit/fields/MoneyInput';

import type { ProductFields } from './productFields';
import type { ProductEditing } from './useProductForm';

/**
 * Maps a field to its own name if it accepts any string, otherwise to never. Indexed in
 * `RowProps`, that leaves `name` and the nullable `fssaiNumber`, while a switch such as `wrapOn`
 * is a type error.
 */
type TextField = { [Field in keyof ProductFields]: string extends ProductFields[Field] ? Field : never };

interface RowProps extends Pick<FormRowProps, 'label' | 'hint' | 'optional' | 'labelAction'> {
  form: ProductEditing;
  field: TextField[keyof ProductFields];
}

type InputProps = Pick<FieldInputProps, 'placeholder' | 'maxLength' | 'keyboardType' | 'multiline'>;

/** Takes apart what it is given, so that a letter in another field leaves it as it is. */
export function TextRow(props: RowProps & InputProps) {
  const { field, label, hint, optional, labelAction, placeholder, maxLength, keyboardType, multiline } =
    props;
  // `errorOf` and `set` take the same name. A null field is shown as ''.
  const { fields, set, errorOf } = props.form;
  return (
    <FormRow label={label} hint={hint} optional={optional} labelAction={labelAction} error={errorOf(field)}>
      <FieldInput
        aria-label={label}
        grow
        value={fields[field] ?? ''}
        onChangeText={set(field)}
        {...{ placeholder, maxLength, keyboardType, multiline }}
      />
    </FormRow>
  );
}

export function MoneyRow({ form, field, label, hint, optional, labelAction }: RowProps) {
  const { fields, set, errorOf } = form;
  return (
    <FormRow label={label} hint={hint} optional={optional} labelAction={labelAction} error={errorOf(field)}>
      <MoneyInput aria-label={label} maxLength={12} value={fields[field] ?? ''} onChangeText={set(field)} />
    </FormRow>
  );
}
