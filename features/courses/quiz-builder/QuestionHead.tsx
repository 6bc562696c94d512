/*
 * Heads a question with its number among all, any steps the caller adds, and the button that
 * removes it.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { Text } from '@/kit/text/Text';

import { Step } from './Step';

interface QuestionHeadProps {
  /** From 0. */
  place: number;
  /**
   * How many questions there are, this one included. At 1 the remove button is disabled, and
   * callers rely on that: their removal does not check.
   */
  count: number;
  onRemove: () => void;
  /** Further steps. */
  children?: ReactNode;
}

/** A quiz keeps its last question. */
export function QuestionHead({ place, count, onRemove, children }: QuestionHeadProps) {
  const words = useStrings().quizBuilder;
  return (
    <View style={{ flexDirection: 'row', alignItems: 'center', gap: 8 }}>
      <Text role="heading" variant="t17" style={{ flex: 1 }}>
        {words.questionOf(place + 1, count)}
      </Text>
      {children}
      <Step icon="trash" label={words.remove(place + 1)} disabled={count === 1} onPress={onRemove} />
    </View>
  );
}
