/*
 * A controlled field for the answer to a group's question: the text lives in the parent, and input
 * stops at 500 characters. The row's label carries the question, while the input has a label of
 * its own.
 */
import { useStrings } from '@/core/locale/useStrings';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';
import { RowInput } from '@/kit/fields/RowInput';

interface JoinAnswerProps {
  label: string;
  value: string;
  onChange: (answer: string) => void;
  /**
   * False is allowed so that a caller can pass a condition joined to a text.
   */
  error?: string | false;
}

/** The field for the creator's question. */
export function JoinAnswer({ label, value, onChange, error }: JoinAnswerProps) {
  const words = useStrings().joinGroup;
  return (
    <FormCard>
      <FormRow label={label} error={error}>
        <RowInput
          multiline
          label={words.why}
          placeholder={words.answerPlaceholder}
          maxLength={500}
          value={value}
          onChangeText={onChange}
        />
      </FormRow>
    </FormCard>
  );
}
