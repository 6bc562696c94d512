import { useState } from 'react';

import { typedNumber } from '@/core/format/typedNumber';
import { RowInput } from '@/kit/fields/RowInput';

interface MarksInputProps {
  label: string;
  max: number;
  /** Null until some are given. */
  value: number | null;
  onChange: (value: number | null) => void;
}

/** Marks that are typed. Many teachers give halves: "37.5" is never read as 375. */
export function MarksInput({ label, max, value, onChange }: MarksInputProps) {
  const [typed, setTyped] = useState('');
  const given = value ?? '';
  return (
    <RowInput
      aria-label={label}
      keyboardType="decimal-pad"
      maxLength={7}
      value={typedNumber(typed) === given ? typed : String(given)}
      onChangeText={(text) => {
        const marks = typedNumber(text);
        // What is no number leaves the marks as they are.
        if (marks === '' && text) return;
        setTyped(text);
        onChange(marks === '' ? null : Math.min(Math.abs(marks), max));
      }}
    />
  );
}
