import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { NicheKey } from '@/contract/niche';
import { useErrorText } from '@/core/api/useErrorText';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { Press } from '@/kit/press/Press';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { font } from '@/kit/theme/font';
import { pageX } from '@/kit/theme/sizes';
import { useTheme } from '@/kit/theme/useTheme';
import { optionLabel } from '@/shell/niche/memberQuestion';
import { usePreset } from '@/shell/niche/usePreset';

import { useAnswer, useMyAnswers, usePutOff } from './useMyAnswers';

interface MemberQuestionCardProps {
  communityId: string;
  niche: NicheKey | null;
  /** In a list that has side margins of its own. */
  flush?: boolean;
  onAnswered?: (value: string | null) => void;
}

/** Asks a member the one question of the niche, and keeps the answer in sight. */
export function MemberQuestionCard({ communityId, niche, flush, onAnswered }: MemberQuestionCardProps) {
  const { c } = useTheme();
  const explain = useErrorText();
  const texts = useStrings().niche.question;
  const question = usePreset(niche)?.memberQuestion;
  const answers = useMyAnswers(communityId, question !== undefined);
  const { isPutOff, putOff } = usePutOff(communityId);
  const answer = useAnswer(communityId, question);
  const [picked, setPicked] = useState<string | null>(null);
  const [isChanging, setChanging] = useState(false);
  if (!question || !answers.data || isPutOff === undefined) return null;
  const given = answers.data.answers.find(({ key }) => key === question.key)?.value;
  if (!given && isPutOff) return null;

  const asks = !given || isChanging;
  const chosen = picked ?? given ?? null;
  const save = () =>
    answer.mutate(chosen, {
      onSuccess() {
        setChanging(false);
        onAnswered?.(chosen);
      },
    });
  return (
    <Card style={[styles.card, !flush && styles.margins]}>
      <View style={styles.head}>
        <Text style={[styles.caption, { color: c.accentInk }]}>{texts.caption}</Text>
        {asks ? null : (
          <Button variant="mini" miniTone="soft" title={texts.change} onPress={() => setChanging(true)} />
        )}
      </View>
      <Text style={styles.prompt}>{question.prompt}</Text>
      {asks ? (
        <>
          <View role="radiogroup" style={styles.options}>
            {question.options.map(({ value, label }) => (
              <Pill key={value} label={label} on={value === chosen} onPress={() => setPicked(value)} />
            ))}
          </View>
          {answer.error ? <Text tone="danger">{explain(answer.error)}</Text> : null}
          <View style={styles.actions}>
            <Button
              variant="mini"
              miniTone="p"
              height={30}
              title={texts.save}
              disabled={!chosen}
              loading={answer.isPending}
              onPress={save}
            />
            <Button
              variant="mini"
              miniTone="n"
              height={30}
              title={texts.later}
              onPress={given ? () => setChanging(false) : putOff}
            />
          </View>
        </>
      ) : (
        <Text style={{ color: c.ink2 }}>{optionLabel(question, given)}</Text>
      )}
    </Card>
  );
}

function Pill({ label, on, onPress }: { label: string; on: boolean; onPress: () => void }) {
  const { c } = useTheme();
  return (
    <Press
      role="radio"
      accessibilityState={{ checked: on }}
      hitSlop={5}
      onPress={onPress}
      style={[styles.pill, { backgroundColor: on ? c.primarySolid : c.inset }]}
    >
      <Text style={[typeStyle('pill'), { color: on ? '#FFFFFF' : c.ink }]}>{label}</Text>
    </Press>
  );
}

const styles = StyleSheet.create({
  card: { borderRadius: 18, paddingVertical: 14, paddingHorizontal: 16, gap: 10 },
  margins: { marginHorizontal: pageX },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  caption: { ...typeStyle('meta'), fontFamily: font.rn.extrabold, letterSpacing: 0.6 },
  prompt: { ...typeStyle('body'), fontFamily: font.rn.bold },
  options: { flexDirection: 'row', flexWrap: 'wrap', gap: 6 },
  pill: { height: 34, borderRadius: 10, paddingHorizontal: 12, justifyContent: 'center' },
  actions: { flexDirection: 'row', gap: 8 },
});
