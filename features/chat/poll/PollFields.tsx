import { StyleSheet, View } from 'react-native';

import { repeatAt } from '@/core/format/repeatAt';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';
import { KitIcon } from '@/kit/icons/KitIcon';
import { Press } from '@/kit/press/Press';
import { RowInput } from '@/kit/fields/RowInput';
import { useTheme } from '@/kit/theme/useTheme';

interface PollText {
  question: string;
  options: string[];
  /** The first answer is the right one. */
  quiz?: boolean;
}

interface PollFieldsProps extends PollText {
  /** Says what is missing. */
  isChecked: boolean;
  /** The caller keeps a free row at the end, so none has to be added. */
  growsByItself?: boolean;
  onChange: (text: Partial<PollText>) => void;
}

const MOST_ANSWERS = 10;
const QUESTION_LETTERS = 200;
const ANSWER_LETTERS = 80;

const hasAnswers = ({ options, quiz }: PollText) =>
  options.filter((option) => option.trim()).length >= 2 && (!quiz || options[0]!.trim() !== '');

export const isPollReady = (poll: PollText) =>
  poll.question.trim() !== '' && hasAnswers(poll) && repeatAt(poll.options) < 0;

/** The question and the answers of a poll. */
export function PollFields({ isChecked, growsByItself = false, onChange, ...poll }: PollFieldsProps) {
  const { c } = useTheme();
  const words = useStrings().feed.poll;
  const { question, options } = poll;
  const needsAnswers = isChecked && !hasAnswers(poll);
  const faultOf = (at: number) => {
    if (needsAnswers) return at === options.length - 1 ? words.needAnswers : null;
    return isChecked && at === repeatAt(options) ? words.sameAnswer : null;
  };
  const setOption = (at: number, text: string) => onChange({ options: options.with(at, text) });
  return (
    <FormCard>
      <FormRow label={words.question} error={isChecked && !question.trim() ? words.needQuestion : null}>
        <RowInput
          label={words.question}
          placeholder={words.questionPlaceholder}
          value={question}
          onChangeText={(text) => onChange({ question: text })}
          maxLength={QUESTION_LETTERS}
          autoFocus={!question}
        />
      </FormRow>
      {options.map((option, at) => (
        // An answer is known by its place alone.
        // oxlint-disable-next-line react/no-array-index-key
        <FormRow key={at} label={words.option(at + 1)} error={faultOf(at)}>
          <View style={styles.answer}>
            <View style={styles.input}>
              <RowInput
                label={words.option(at + 1)}
                value={option}
                onChangeText={(text) => setOption(at, text)}
                maxLength={ANSWER_LETTERS}
              />
            </View>
            {options.length > 2 && !(growsByItself && at === options.length - 1 && !option) ? (
              <Press
                role="button"
                aria-label={words.removeOption(at + 1)}
                hitSlop={12}
                onPress={() => onChange({ options: options.toSpliced(at, 1) })}
              >
                <KitIcon name="x" size="s" color={c.ink3} />
              </Press>
            ) : null}
          </View>
        </FormRow>
      ))}
      {!growsByItself && options.length < MOST_ANSWERS ? (
        <Button
          variant="mini"
          kitIcon="plus"
          title={words.addOption}
          full={false}
          onPress={() => onChange({ options: [...options, ''] })}
        />
      ) : null}
    </FormCard>
  );
}

const styles = StyleSheet.create({
  answer: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  input: { flex: 1, minWidth: 0 },
});
