/*
 * Shows one question as a form that keeps no state of its own. Each edit is merged into the
 * question it was given and goes up whole; the new text or mark appears once the parent passes the
 * changed question back. A true-or-false question gets two-state tiles with fixed wording, a
 * choice question gets rows whose text can be typed.
 */
import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { SelectTile } from '@/kit/choices/SelectTile';
import { FieldInput } from '@/kit/fields/FieldInput';
import { FormRow } from '@/kit/fields/FormRow';
import { Icon } from '@/kit/icons/Icon';
import { Press } from '@/kit/press/Press';
import { ScaledTextInput } from '@/kit/text/ScaledTextInput';
import { Text } from '@/kit/text/Text';
import { font } from '@/kit/theme/font';
import { radius } from '@/kit/theme/sizes';
import { useTheme } from '@/kit/theme/useTheme';

import { optionLabel } from '../quiz/optionLabel';
import type { QuizDraftQuestion } from './quizDraft';

/**
 * Bounds adding alone: at eight options the button disappears, while a longer list that comes in
 * is still shown in full.
 */
const MOST_OPTIONS = 8;
const WHITE = '#FFFFFF';

interface QuestionFieldsProps {
  question: QuizDraftQuestion;
  /**
   * Receives a complete new question, never just the changed field, so the parent can put it in
   * place of the old one.
   */
  onChange: (question: QuizDraftQuestion) => void;
}

/** A question's words, its options with the right one marked, and why that is right. */
export function QuestionFields({ question, onChange }: QuestionFieldsProps) {
  const strings = useStrings();
  const { authoring, quizBuilder: words } = strings;
  // `correct` is a place in `options`, not a text, so rewording the right option keeps it marked.
  // For the same reason the typed rows are keyed by place: keyed by their text, a row would be
  // mounted anew at each letter and its field would lose focus.
  const { kind, options, correct } = question;
  // Builds on the question of this render. Two calls in one handler would both start from it and
  // the second would undo the first, so fields that change together belong in one call.
  const set = (change: Partial<QuizDraftQuestion>) => onChange({ ...question, ...change });
  return (
    <>
      <FormRow label={words.prompt}>
        <FieldInput
          multiline
          grow
          maxLength={1000}
          style={styles.short}
          value={question.prompt}
          onChangeText={(prompt) => set({ prompt })}
        />
      </FormRow>
      <FormRow label={words.options} hint={kind === 'choice' && words.optionsHint}>
        <View role="radiogroup" aria-label={words.options} style={styles.options}>
          {options.map((option, place) =>
            kind === 'truefalse' ? (
              <SelectTile
                key={option}
                title={optionLabel(kind, option, strings)}
                subtitle={place === correct ? authoring.correctMark : null}
                selected={place === correct}
                onPress={() => set({ correct: place })}
              />
            ) : (
              <OptionRow
                key={place}
                label={authoring.option(place + 1)}
                text={option}
                marked={place === correct}
                onMark={() => set({ correct: place })}
                onType={(text) => set({ options: options.map((each, at) => (at === place ? text : each)) })}
              />
            ),
          )}
        </View>
      </FormRow>
      {kind === 'choice' && options.length < MOST_OPTIONS ? (
        <Button
          variant="mini"
          full={false}
          kitIcon="plus"
          title={words.addOption}
          onPress={() => set({ options: [...options, ''] })}
        />
      ) : null}
      <FormRow optional label={words.explanation}>
        <FieldInput
          multiline
          grow
          maxLength={1000}
          style={styles.short}
          value={question.explanation}
          onChangeText={(explanation) => set({ explanation })}
        />
      </FormRow>
    </>
  );
}

interface OptionRowProps {
  /**
   * Names both the radio and the field for screen readers, and is the placeholder while the field
   * is empty.
   */
  label: string;
  text: string;
  marked: boolean;
  /**
   * Marks this option. The mark moves off the former one by itself, since a question holds a
   * single `correct`.
   */
  onMark: () => void;
  onType: (text: string) => void;
}

/** The radio lies behind the field, not around it: a click or a blank typed into the field must not mark it. */
function OptionRow({ label, text, marked, onMark, onType }: OptionRowProps) {
  const { c } = useTheme();
  const { correctMark } = useStrings().authoring;
  return (
    <View style={styles.option}>
      <Press
        feel="wide"
        role="radio"
        aria-label={label}
        accessibilityState={{ checked: marked }}
        onPress={onMark}
        style={[
          StyleSheet.absoluteFill,
          styles.ground,
          {
            backgroundColor: marked ? c.primarySolid : c.sheet,
            borderColor: marked ? c.primarySolid : c.line,
          },
        ]}
      />
      <Icon name={marked ? 'check-circle' : 'circle'} color={marked ? WHITE : c.ink3} />
      <ScaledTextInput
        aria-label={label}
        placeholder={label}
        maxLength={200}
        value={text}
        onChangeText={onType}
        style={[styles.input, marked && { color: WHITE }]}
        {...(marked && { placeholderTextColor: 'rgba(255,255,255,0.75)', cursorColor: WHITE })}
      />
      {marked ? (
        <Text variant="label" style={styles.mark}>
          {correctMark}
        </Text>
      ) : null}
    </View>
  );
}

/**
 * `input` and `mark` are raised above the radio that fills the row behind them. The mark takes no
 * touches, so a press on it reaches that radio. `minWidth: 0` lets the field shrink, so that a
 * long text does not push the mark out of the row.
 */
const styles = StyleSheet.create({
  short: { minHeight: 50 },
  options: { gap: 8 },
  option: { flexDirection: 'row', alignItems: 'center', gap: 14, minHeight: 54, paddingHorizontal: 14 },
  ground: { borderRadius: radius.md, borderWidth: 1 },
  input: { flex: 1, minWidth: 0, zIndex: 1, paddingVertical: 10, fontSize: 17, fontFamily: font.rn.medium },
  mark: { color: WHITE, zIndex: 1, pointerEvents: 'none' },
});
