/*
 * Draws a labelled number field whose value stays text. The number pad is only a keyboard, not a
 * check, so callers must parse the string and cope with an empty one.
 */
import { FieldInput } from '@/kit/fields/FieldInput';
import { FormRow } from '@/kit/fields/FormRow';

interface NumberRowProps {
  label: string;
  value: string;
  onChange: (digits: string) => void;
  /** The number that counts while the field is empty. */
  placeholder?: string;
  optional?: boolean;
}

export const NumberRow = ({ label, value, onChange, placeholder, optional }: NumberRowProps) => (
  <FormRow label={label} optional={optional}>
    <FieldInput
      keyboardType="number-pad"
      maxLength={4}
      placeholder={placeholder}
      value={value}
      onChangeText={onChange}
    />
  </FormRow>
);
