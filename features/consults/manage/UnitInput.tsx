import { useState } from 'react';

import { RowInput, type RowInputProps } from '@/kit/fields/RowInput';

interface UnitInputProps extends Omit<RowInputProps, 'value' | 'onChange' | 'onChangeText' | 'placeholder'> {
  value: string;
  onChange: (text: string) => void;
  /** Written around the number while nobody types. */
  before?: string;
  after?: string;
  placeholder?: string;
  decimals?: boolean;
}

/** A number with its unit. */
export function UnitInput(props: UnitInputProps) {
  const { value, onChange, before = '', after = '', placeholder, decimals = true, ...input } = props;
  const [focused, setFocused] = useState(false);
  return (
    <RowInput
      {...input}
      value={focused || !value ? value : `${before}${value}${after}`}
      placeholder={placeholder && `${before}${placeholder}${after}`}
      keyboardType={decimals ? 'decimal-pad' : 'number-pad'}
      // The text changes as the field is entered: whoever types at once replaces it.
      selectTextOnFocus
      onFocus={() => setFocused(true)}
      onBlur={() => setFocused(false)}
      onChangeText={(text) => onChange(text.replaceAll(decimals ? /[^\d.]/g : /\D/g, ''))}
    />
  );
}
