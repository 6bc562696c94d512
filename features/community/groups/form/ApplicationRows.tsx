/*
 * Draws the card with the question, last day, place and call switch of a group that people apply
 * to. It keeps no state: each row shows a field of `value` and reports an edit as a change that
 * holds that field alone. The parent has to merge the change into what it holds, as `change` in
 * `useNewGroup` does.
 */
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';
import { RowInput } from '@/kit/fields/RowInput';
import { SwitchFormRow } from '@/kit/fields/SwitchFormRow';
import { DateBox } from '@/kit/forms/DateBox';

/**
 * `NewGroupValues` extends this, so a whole form can be passed as `value`, and a field renamed
 * here changes there too.
 */
export interface ApplicationValues {
  joinQuestion: string;
  /**
   * Empty while no day is set; `newGroupBody` then sends null.
   */
  applyBy: string;
  place: string;
  callFirst: boolean;
}

interface ApplicationRowsProps {
  value: ApplicationValues;
  /**
   * Holds just the edited field. Storing it in place of the old values would lose the other three.
   */
  onChange: (change: Partial<ApplicationValues>) => void;
}

/** What a group that people ask to join wants from them, and until when. */
export function ApplicationRows({ value, onChange }: ApplicationRowsProps) {
  const { createGroup, p17Groups } = useStrings();
  const words = p17Groups.settings;
  // The button to clear the day is there only while a day is set, and it puts the field back to
  // its empty text.
  const clearDay = value.applyBy ? (
    <Button variant="mini" title={words.applyByNone} onPress={() => onChange({ applyBy: '' })} />
  ) : null;
  return (
    <FormCard title={words.applications}>
      <FormRow optional label={createGroup.question}>
        <RowInput
          label={createGroup.question}
          placeholder={createGroup.questionPlaceholder}
          maxLength={200}
          value={value.joinQuestion}
          onChangeText={(joinQuestion) => onChange({ joinQuestion })}
        />
      </FormRow>
      <FormRow optional label={words.applyBy} hint={words.applyByHelp} labelAction={clearDay}>
        <DateBox
          label={words.applyBy}
          placeholder={words.applyByNone}
          value={value.applyBy}
          onChange={(applyBy) => onChange({ applyBy })}
        />
      </FormRow>
      <FormRow optional label={words.place} hint={words.placeHelp}>
        <RowInput
          label={words.place}
          placeholder={words.placePlaceholder}
          maxLength={80}
          value={value.place}
          onChangeText={(place) => onChange({ place })}
        />
      </FormRow>
      <SwitchFormRow
        label={words.callFirst}
        hint={words.callFirstHelp}
        on={value.callFirst}
        onToggle={(callFirst) => onChange({ callFirst })}
      />
    </FormCard>
  );
}
