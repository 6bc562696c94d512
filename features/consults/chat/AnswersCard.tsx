import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { isFileType } from '@/features/intake/questions';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { Kicker } from '@/kit/page/Kicker';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { font } from '@/kit/theme/font';
import { useTheme } from '@/kit/theme/useTheme';
import { lateSheet } from '@/kit/sheet/lateSheet';

import { birthLine, isGiven, plainAnswer, questionIn, showAnswer } from '../cards/answerWords';
import { BirthCard } from '../cards/BirthCard';
import { AnswersMissing } from '../cards/IntakeAnswersCard';
import { useIntakeAnswer } from '../cards/useIntakeAnswer';

const IntakeDetailsSheet = lateSheet(
  async () => (await import('../cards/IntakeDetailsSheet')).IntakeDetailsSheet,
);

interface AnswersCardProps {
  communityId: string;
  answerId: string;
  /** The member's first name. */
  first: string;
  /** When the chat was asked for: a question of an earlier one is not today's. */
  askedAt: string;
  /** While the two write to each other: birth details alone, where there is no question. */
  tight?: boolean;
}

/** What the member told before the chat: birth details and the question, with the rest a press away. */
export function AnswersCard({ communityId, answerId, first, askedAt, tight = false }: AnswersCardProps) {
  const { nicheA, convConsult, consult } = useStrings();
  const words = nicheA.consultManage;
  const [isOpen, setOpen] = useState(false);
  const { data, isError } = useIntakeAnswer(communityId, answerId);
  const items = data?.items ?? [];
  const born = birthLine(items).join(', ');
  const isOfEarlier = data?.forItem && data.forItem.at < askedAt;
  const given = isOfEarlier ? [] : items.filter(({ value, deleted }) => isGiven(value) || deleted);
  const question = questionIn(given);
  // A creator's own questions go by any key: whoever has answered them is not asked once more while they pay.
  const others = question
    ? []
    : given.filter(({ type }) => type === 'long_text' || (!born && !isFileType(type))).slice(0, 2);
  const sheet = (
    <IntakeDetailsSheet
      {...{ communityId, answerId }}
      open={isOpen}
      name={first}
      onClose={() => setOpen(false)}
    />
  );
  if (tight && born && !question && others.length === 0)
    return (
      <>
        <BirthCard {...{ communityId, answerId }} onDetails={() => setOpen(true)} />
        {sheet}
      </>
    );
  return (
    <Card compact>
      <View style={styles.head}>
        <View style={styles.grow}>
          <Kicker text={words.answersOf(first)} />
        </View>
        {items.length > 0 ? (
          <Button variant="mini" title={convConsult.chat.allAnswers} onPress={() => setOpen(true)} />
        ) : null}
      </View>
      {born ? <Line word={words.bornWord} text={born} /> : null}
      {question ? <Line word={words.questionWord} text={plainAnswer(question)} /> : null}
      {others.map(({ key, label, value }) => (
        <Line key={key} word={label} text={showAnswer(value, consult)} />
      ))}
      {data && !born && given.length === 0 ? <Line text={words.noAnswers} /> : null}
      {!data && isError ? <AnswersMissing /> : null}
      {sheet}
    </Card>
  );
}

function Line({ word, text }: { word?: string; text: string }) {
  const { c } = useTheme();
  return (
    <Text numberOfLines={4} style={[typeStyle('meta'), { color: c.ink2 }]}>
      {word ? <Text style={{ fontFamily: font.rn.bold, color: c.ink }}>{`${word} `}</Text> : null}
      {text}
    </Text>
  );
}

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  grow: { flex: 1, minWidth: 0 },
});
