import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { checkboxFace } from '@/kit/choices/checkboxFace';
import { tap } from '@/kit/feedback';
import { RowInput } from '@/kit/fields/RowInput';
import { KitIcon } from '@/kit/icons/KitIcon';
import { Press } from '@/kit/press/Press';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

import { LETTERS } from './questionDraft';

interface OptionRowsProps {
  options: readonly string[];
  answer: number;
  onChange: (options: string[]) => void;
  onAnswer: (place: number) => void;
}

/** The answers to choose from, with the right one ticked. */
export function OptionRows({ options, answer, onChange, onAnswer }: OptionRowsProps) {
  const { c, isDark } = useTheme();
  const words = useStrings().tests.dailyQuiz;
  return (
    <View role="radiogroup" style={styles.rows}>
      {options.map((option, place) => {
        const letter = LETTERS[place]!;
        const isRight = place === answer;
        return (
          <View key={letter} style={styles.row}>
            <Text style={[typeStyle('row'), styles.letter, { color: c.meta }]}>{letter}</Text>
            <View style={styles.input}>
              <RowInput
                aria-label={words.option(letter)}
                placeholder={words.option(letter)}
                value={option}
                onChangeText={(text) => onChange(options.with(place, text))}
                maxLength={500}
              />
            </View>
            <Press
              role="radio"
              aria-label={words.markRight(letter)}
              accessibilityState={{ checked: isRight }}
              hitSlop={10}
              onPress={() => {
                if (!isRight) tap();
                onAnswer(place);
              }}
              style={[styles.tick, checkboxFace(isRight, { primary: c.primarySolid }, isDark)]}
            >
              {isRight ? <KitIcon name="check" size={14} color="#FFFFFF" /> : null}
            </Press>
          </View>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  rows: { gap: 8 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  letter: { width: 18 },
  input: { flex: 1, minWidth: 0 },
  tick: { width: 26, height: 26, borderRadius: 13, alignItems: 'center', justifyContent: 'center' },
});
