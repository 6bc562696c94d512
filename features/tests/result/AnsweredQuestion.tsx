/*
 * Draws a question after it was answered, with the right option and the reader's own marked. The
 * card puts section and subject, the question, the options, the explanation and an action below
 * each other, and leaves out what is missing. The options are a component of their own, so they
 * can also stand without the card.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { dotted } from '@/core/format/dotted';
import { useStrings } from '@/core/locale/useStrings';
import { Card } from '@/kit/cards/Card';
import { KitIcon } from '@/kit/icons/KitIcon';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

/**
 * Both answer and choice are places in options, counted from 0, so 1 means the option shown as B.
 */
interface AnsweredQuestionProps {
  number: number;
  body: string;
  options: readonly string[];
  answer: number;
  explanation?: string;
  /** What the reader chose. */
  choice?: number | null;
  subject?: string;
  section?: string;
  /** What can be done with it. */
  action?: ReactNode;
}

/** A question with its right answer, and the reader's own. */
export function AnsweredQuestion({
  number,
  body,
  options,
  answer,
  explanation,
  choice,
  subject,
  section,
  action,
}: AnsweredQuestionProps) {
  const { c } = useTheme();
  const about = dotted(section, subject);
  return (
    <Card style={styles.card}>
      {about ? <Text style={[typeStyle('meta'), { color: c.meta }]}>{about}</Text> : null}
      <Text selectable style={[typeStyle('row'), { color: c.ink }]}>
        {number}. {body}
      </Text>
      <AnsweredOptions options={options} answer={answer} choice={choice} />
      {explanation ? (
        <Text selectable style={[typeStyle('body'), { color: c.ink2 }]}>
          {explanation}
        </Text>
      ) : null}
      {action}
    </Card>
  );
}

/** All options, the right one and the reader's marked. */
export function AnsweredOptions({
  options,
  answer,
  choice,
}: Pick<AnsweredQuestionProps, 'options' | 'answer' | 'choice'>) {
  const { c } = useTheme();
  const words = useStrings().tests;
  // Gives back a bare array, so the gap between options comes from whatever holds them. The place
  // is the key, as two options may have the same words.
  return options.map((option, place) => {
    const isRight = place === answer;
    // A question that was skipped has null or undefined here, which equals no place: then the
    // right option alone is marked.
    const isMine = place === choice;
    // Right goes before mine. With answer 1 and choice 2, B is mint with a check and C is red with
    // a cross; with choice 1, B is mint and also carries the reader's label.
    const look = isRight ? c.mint : isMine ? c.red : { tint: c.inset, ink: c.ink2 };
    return (
      <View key={place} style={[styles.option, { backgroundColor: look.tint }]}>
        <Text style={[typeStyle('body'), styles.words, { color: look.ink }]}>
          {String.fromCharCode(65 + place)}. {option}
        </Text>
        {isMine ? <Text style={[typeStyle('chip'), { color: look.ink }]}>{words.yours}</Text> : null}
        {isRight || isMine ? (
          <View accessible role="img" aria-label={isRight ? words.right : words.wrong}>
            <KitIcon name={isRight ? 'check' : 'x'} size={18} color={look.ink} />
          </View>
        ) : null}
      </View>
    );
  });
}

const styles = StyleSheet.create({
  card: { gap: 10 },
  option: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    minHeight: 44,
    paddingHorizontal: 12,
    paddingVertical: 10,
    borderRadius: 12,
  },
  words: { flex: 1, minWidth: 0 },
});
