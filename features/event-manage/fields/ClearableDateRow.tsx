import { useStrings } from '@/core/locale/useStrings';
import type { DateMode } from '@/kit/dates/fieldDate';
import { FieldAction } from '@/kit/fields/FieldAction';
import { FormRow } from '@/kit/fields/FormRow';
import { DateBox } from '@/kit/forms/DateBox';

interface ClearableDateRowProps {
  label: string;
  hint?: string;
  mode: DateMode;
  value: string;
  onChange: (text: string) => void;
}

export function ClearableDateRow({ label, hint, mode, value, onChange }: ClearableDateRowProps) {
  const { clear } = useStrings().eventForm;
  return (
    <FormRow
      label={label}
      hint={hint}
      labelAction={value ? <FieldAction icon={null} title={clear} onPress={() => onChange('')} /> : null}
    >
      <DateBox mode={mode} label={label} value={value} onChange={onChange} />
    </FormRow>
  );
}
