/*
 * Edits the practice task of a lesson: a switch, and below it the instructions and the days for a
 * reply. The card holds no state of its own, and each change hands the caller a whole new draft.
 */
import type { LessonPractice } from '@/contract/courses';
import { useStrings } from '@/core/locale/useStrings';
import { Stepper } from '@/kit/choices/Stepper';
import { FieldInput } from '@/kit/fields/FieldInput';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';
import { SwitchRow } from '@/kit/forms/SwitchRow';

/** Switched off, it keeps what was typed. */
export interface PracticeDraft extends LessonPractice {
  /**
   * Decides only whether the fields are shown. Switching changes this flag alone, so the
   * instructions and days come back when it is turned on again.
   */
  on: boolean;
}

export function PracticeCard({
  value,
  onChange,
}: {
  value: PracticeDraft;
  onChange: (value: PracticeDraft) => void;
}) {
  // Instructions stop at 2,000 characters, and the stepper moves the reply time between 1 and 30
  // days.
  const words = useStrings().lessonEditor.practice;
  return (
    <FormCard>
      <SwitchRow
        title={words.title}
        meta={words.line}
        on={value.on}
        onChange={(on) => onChange({ ...value, on })}
      />
      {value.on ? (
        <>
          <FormRow label={words.instructions}>
            <FieldInput
              multiline
              grow
              maxLength={2000}
              value={value.instructions}
              onChangeText={(instructions) => onChange({ ...value, instructions })}
            />
          </FormRow>
          <FormRow
            label={words.reply}
            value={words.within(value.replyDays)}
            trailing={
              <Stepper
                label={words.reply}
                min={1}
                max={30}
                value={value.replyDays}
                onChange={(replyDays) => onChange({ ...value, replyDays })}
              />
            }
          />
        </>
      ) : null}
    </FormCard>
  );
}
