/*
 * Draws the answers a member gave when asking to join groups, either as one bare quote or as a
 * list with question, group and date. An empty list draws nothing.
 */
import { View } from 'react-native';

import type { JoinAnswer } from '@/contract/members';
import { shortDate } from '@/core/format/shortDate';
import { useStrings } from '@/core/locale/useStrings';
import { Hair } from '@/kit/rows/Hair';
import { Text } from '@/kit/text/Text';

interface JoinAnswersProps {
  answers: readonly JoinAnswer[];
  /** A single answer stands without its question and date. */
  quoteOnly?: boolean;
}

/** What a member wrote to get into groups. */
export function JoinAnswers({ answers, quoteOnly = false }: JoinAnswersProps) {
  const words = useStrings().p17Members.sheet;
  const [only] = answers;
  // The short form holds for exactly one answer; with two or more, the group and date are needed
  // to tell them apart, so the full list follows.
  if (quoteOnly && only && answers.length === 1)
    return <Text variant="body">{words.quoted(only.answer)}</Text>;
  return answers.map(({ groupName, at, question, answer }, place) => (
    <View key={`${groupName} ${at}`} style={{ gap: 4 }}>
      {place > 0 ? <Hair /> : null}
      {question ? (
        <Text variant="m" tone="meta">
          {question}
        </Text>
      ) : null}
      <Text variant="body">{words.quoted(answer)}</Text>
      <Text variant="m" tone="meta">
        {words.answerMeta(groupName, shortDate(at))}
      </Text>
    </View>
  ));
}
