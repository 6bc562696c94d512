import { FieldInput } from '@/kit/fields/FieldInput';
import { FormRow, type FormRowProps } from '@/kit/fields/FormRow';

interface OptionalTextRowProps extends Pick<FormRowProps, 'label' | 'hint' | 'labelAction'> {
  value: string;
  onChange: (text: string) => void;
  placeholder?: string;
  multiline?: boolean;
  max?: number;
}

export function OptionalTextRow({
  value,
  onChange,
  placeholder,
  multiline,
  max,
  ...row
}: OptionalTextRowProps) {
  return (
    <FormRow {...row} optional>
      <FieldInput
        aria-label={row.label}
        grow
        value={value}
        onChangeText={onChange}
        placeholder={placeholder}
        multiline={multiline}
        maxLength={max ?? (multiline ? 2000 : 200)}
      />
    </FormRow>
  );
}
