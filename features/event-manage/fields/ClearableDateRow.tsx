import type { DateMode } from '@/kit/dates/fieldDate';
import { ClearAction } from '@/kit/fields/ClearAction';
import { FormRow } from '@/kit/fields/FormRow';
import { DateBox } from '@/kit/forms/DateBox';

interface ClearableDateRowProps {
  label: string;
  hint?: string;
  mode: DateMode;
  value: string;
  /** The day that the picker begins with while there is none. */
  opensAt?: string;
  onChange: (text: string) => void;
}

export function ClearableDateRow({ label, hint, mode, value, opensAt, onChange }: ClearableDateRowProps) {
  return (
    <FormRow
      label={label}
      hint={hint}
      labelAction={<ClearAction value={value} onClear={() => onChange('')} />}
    >
      <DateBox mode={mode} label={label} value={value} opensAt={opensAt} onChange={onChange} />
    </FormRow>
  );
}
