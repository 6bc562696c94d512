import { useState } from 'react';

import { FormRow } from '@/kit/fields/FormRow';
import { RowInput } from '@/kit/fields/RowInput';

interface EditRowProps {
  label: string;
  /** The value in words, while it is not being typed. */
  shown: string;
  hint?: string;
  value: string;
  onChange: (value: string) => void;
  number?: boolean;
}

/** A form row that turns into its field when it is pressed. */
export function EditRow({ label, shown, hint, value, onChange, number = false }: EditRowProps) {
  const [editing, setEditing] = useState(false);
  if (!editing)
    return (
      <FormRow label={label} value={shown} hint={hint} chevron={false} onPress={() => setEditing(true)} />
    );
  return (
    <FormRow label={label} hint={hint}>
      <RowInput
        autoFocus
        label={label}
        value={value}
        onChangeText={onChange}
        onBlur={() => setEditing(false)}
        {...(number && { keyboardType: 'number-pad', maxLength: 6, selectTextOnFocus: true })}
      />
    </FormRow>
  );
}
