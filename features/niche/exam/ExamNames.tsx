import { useQuery } from '@tanstack/react-query';
import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { Chip } from '@/kit/choices/Chip';
import { optionLabel } from '@/shell/niche/memberQuestion';
import { usePreset } from '@/shell/niche/usePreset';

import { answersSummaryQuery } from '../setup/answersSummary';
import { examChoices } from './examChoices';

interface ExamNamesProps {
  communityId: string;
  year: number;
  name: string;
  onPick: (name: string) => void;
}

/** Names to take over with one press, ranked by what the members prepare for. */
export function ExamNames({ communityId, year, name, onPick }: ExamNamesProps) {
  const { examGoal: texts } = useStrings();
  const question = usePreset('exam_prep')?.memberQuestion;
  const summary = useQuery(answersSummaryQuery(communityId));
  // The chips would change places under the thumb.
  if (!question || summary.isLoading) return null;

  const exams = question.options.map(({ value }) => value).filter((value) => value !== 'other');
  return (
    <View role="radiogroup" aria-label={texts.name} style={styles.chips}>
      {examChoices(exams, summary.data, year).map((choice) => {
        const words = [
          optionLabel(question, choice.value),
          choice.year,
          choice.stage && texts.stages[choice.stage],
        ];
        const label = words.filter(Boolean).join(' ');
        return (
          <Chip
            key={label}
            variant="radio"
            label={choice.most ? texts.most(label) : label}
            selected={label === name.trim()}
            onPress={() => onPick(label)}
          />
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({ chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 } });
