/*
 * A form row with a date box for an optional day. Once a day is set, a clear action appears that
 * hands an empty value to onChange; the parent holds the value.
 */
import { useStrings } from '@/core/locale/useStrings';
import { FieldAction } from '@/kit/fields/FieldAction';
import { FormRow } from '@/kit/fields/FormRow';
import { DateBox } from '@/kit/forms/DateBox';

interface DayRowProps {
  label: string;
  value: string;
  onChange: (day: string) => void;
}

/** A day that may be left open. */
export function DayRow({ label, value, onChange }: DayRowProps) {
  const { clear } = useStrings().productForm;
  return (
    <FormRow
      label={label}
      optional
      labelAction={value ? <FieldAction icon={null} title={clear} onPress={() => onChange('')} /> : null}
    >
      <DateBox label={label} value={value} onChange={onChange} />
    </FormRow>
  );
}
