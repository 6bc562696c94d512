/*
 * Joins a form row to a text input; the label goes to both, the hint and error to the row alone.
 */
import { FormRow, type FormRowProps } from '@/kit/fields/FormRow';
import { RowInput, type RowInputProps } from '@/kit/fields/RowInput';

type FieldProps = RowInputProps & Pick<FormRowProps, 'label' | 'hint' | 'error' | 'optional'>;

export const Field = ({ label, hint, error, optional, ...input }: FieldProps) => (
  <FormRow {...{ label, hint, error, optional }}>
    <RowInput label={label} {...input} />
  </FormRow>
);
