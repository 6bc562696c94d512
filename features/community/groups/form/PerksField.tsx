/*
 * Draws the optional field for what members of a paid group get, and passes the text up just as it
 * was typed. It takes up to 800 characters over several lines, of which `perkLines` later keeps
 * the first eight that are not blank.
 */
import { useStrings } from '@/core/locale/useStrings';
import { FormRow } from '@/kit/fields/FormRow';
import { RowInput } from '@/kit/fields/RowInput';

/** A row of a form card. `perkLines` reads its text. */
export function PerksField({ value, onChange }: { value: string; onChange: (text: string) => void }) {
  const words = useStrings().createGroup;
  return (
    <FormRow optional label={words.perks} hint={words.perksHint}>
      <RowInput
        multiline
        label={words.perks}
        placeholder={words.perksPlaceholder}
        maxLength={800}
        value={value}
        onChangeText={onChange}
      />
    </FormRow>
  );
}
