import { useStrings } from '@/core/locale/useStrings';
import { FormRow } from '@/kit/fields/FormRow';
import { RowInput } from '@/kit/fields/RowInput';

interface SwapsFieldProps {
  /** With commas between them. */
  value: string;
  onChange: (text: string) => void;
}

/** What members may have in place of a meal. */
export function SwapsField({ value, onChange }: SwapsFieldProps) {
  const words = useStrings().nicheB.p25;
  return (
    <FormRow optional label={words.swapsLabel} hint={words.swapsHint}>
      <RowInput
        aria-label={words.swapsLabel}
        placeholder={words.swapsPh}
        value={value}
        onChangeText={onChange}
        maxLength={300}
      />
    </FormRow>
  );
}
