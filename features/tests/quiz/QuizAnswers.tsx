import { StyleSheet, View } from 'react-native';

import type { AttemptResult } from '@/contract/tests';
import { useStrings } from '@/core/locale/useStrings';
import { KitIcon } from '@/kit/icons/KitIcon';
import { Tag } from '@/kit/marks/Tag';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { font } from '@/kit/theme/font';
import { useTheme } from '@/kit/theme/useTheme';

/** A quiz that was taken: the right answers and the reader's own. */
export function QuizAnswers({ result }: { result: AttemptResult }) {
  const { c } = useTheme();
  const words = useStrings().tests;
  const review = result.review ?? [];
  const footer = [
    result.rankedOf > 0 && words.quizAnswered(result.rankedOf),
    review.length === 1 && review[0]!.explanation,
  ]
    .filter(Boolean)
    .join(' ');
  return (
    <View style={styles.all}>
      {review.map(({ id, number, body, options, answer, choice }) => (
        <View key={id} style={styles.question}>
          {review.length > 1 ? (
            <Text style={[typeStyle('row'), { color: c.ink }]}>
              {number}. {body}
            </Text>
          ) : null}
          {options.map((option, place) => {
            const isRight = place === answer;
            return (
              <View key={place} style={[styles.option, { backgroundColor: c.inset }]}>
                <Text
                  style={[
                    typeStyle('body'),
                    styles.words,
                    { color: isRight ? c.ink : c.ink2 },
                    isRight && styles.right,
                  ]}
                >
                  {String.fromCharCode(65 + place)}. {option}
                </Text>
                {place === choice ? <Tag tone={isRight ? 'mint' : 'danger'} label={words.quizYou} /> : null}
                {isRight ? (
                  <View accessible role="img" aria-label={words.right}>
                    <KitIcon name="check" size={16} color={c.ink} />
                  </View>
                ) : null}
              </View>
            );
          })}
        </View>
      ))}
      {footer ? <Text style={[typeStyle('meta'), { color: c.meta }]}>{footer}</Text> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  all: { gap: 12 },
  question: { gap: 8 },
  option: { flexDirection: 'row', alignItems: 'center', gap: 10, padding: 12, borderRadius: 12 },
  words: { flex: 1, minWidth: 0 },
  right: { fontFamily: font.rn.bold },
});
