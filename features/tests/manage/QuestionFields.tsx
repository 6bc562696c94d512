/*
 * Renders the form rows for one question and keeps no state of its own. What is typed goes up
 * through onChange as a partial draft, and the value shown is whatever the parent passes back in
 * `draft`. A question has two rows more than a sample, for its subject and section.
 */
import { useStrings } from '@/core/locale/useStrings';
import { FormRow } from '@/kit/fields/FormRow';
import { RowInput } from '@/kit/fields/RowInput';
import { StandsNow } from '@/kit/forms/StandsNow';

import { OptionRows } from './OptionRows';
import type { QuestionDraft } from './questionDraft';

/**
 * The form is controlled: a parent that ignores onChange leaves the inputs at their old text.
 */
interface QuestionFieldsProps {
  draft: QuestionDraft;
  /** Samples belong to no subject and no part of the paper. */
  isSample: boolean;
  /** The options as a colleague has saved them meanwhile. */
  stands?: string;
  /**
   * Gets only the field that changed, for instance `{ body }`. The caller has to merge it into the
   * draft it holds, as AddOne does in its `set`; putting it in place of the draft would lose the
   * other fields.
   */
  onChange: (change: Partial<QuestionDraft>) => void;
}

/** A question as it is written: its options, the right one, and why. */
export function QuestionFields({ draft, isSample, stands, onChange }: QuestionFieldsProps) {
  const words = useStrings().tests.making;
  return (
    <>
      <FormRow label={words.question}>
        <RowInput
          multiline
          aria-label={words.question}
          value={draft.body}
          onChangeText={(body) => onChange({ body })}
          maxLength={5000}
        />
      </FormRow>
      <FormRow label={words.options} hint={words.optionsHint}>
        <OptionRows
          options={draft.options}
          answer={draft.answer}
          onChange={(options) => onChange({ options })}
          onAnswer={(answer) => onChange({ answer })}
        />
      </FormRow>
      <StandsNow text={stands} />
      <FormRow optional label={words.why}>
        <RowInput
          multiline
          aria-label={words.why}
          value={draft.explanation}
          onChangeText={(explanation) => onChange({ explanation })}
          maxLength={2000}
        />
      </FormRow>
      {isSample ? null : (
        <>
          <FormRow optional label={words.subject}>
            <RowInput
              aria-label={words.subject}
              value={draft.subject}
              onChangeText={(subject) => onChange({ subject })}
              maxLength={60}
            />
          </FormRow>
          <FormRow optional label={words.section}>
            <RowInput
              aria-label={words.section}
              value={draft.section}
              onChangeText={(section) => onChange({ section })}
              maxLength={60}
            />
          </FormRow>
        </>
      )}
    </>
  );
}
