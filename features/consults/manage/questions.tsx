/*
 * Shows the questions that members are asked before a chat, in two layouts that share one hook.
 * The hook reads the community's consult form and gives both its fields, its number of answers and
 * two actions: open the builder, or go to the answers. Tapping a question opens the builder for
 * the whole form, not for that question. The row that leads to the answers appears once there is
 * at least one.
 */
import { useQuery } from '@tanstack/react-query';
import { useRouter } from 'expo-router';
import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { intakeByOwnerQuery } from '@/core/queries/intake';
import { useOpenBuilder } from '@/features/intake/manage/owners';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { Row } from '@/kit/rows/Row';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

import { InRow, Micro, RowsCard } from '../cards/rows';

/** The questions before a chat, and the ways to change and read them. */
function useConsultForm(communityId: string) {
  const router = useRouter();
  const { consult } = useStrings();
  const openBuilder = useOpenBuilder(communityId);
  // The community itself owns its consult form, hence its id stands both as the community and as
  // the owner.
  const form = useQuery(intakeByOwnerQuery(communityId, 'consult', communityId)).data?.form;
  // A form that is still loading and one that does not exist look the same from here: no fields
  // and no answers.
  return {
    fields: form?.fields ?? [],
    answerCount: form?.answerCount ?? 0,
    // Names the same owner as the query above and needs no form id, so it can be called before any
    // form exists.
    build: () => openBuilder({ ownerType: 'consult', id: communityId, name: consult.chat }),
    // Does nothing without a form, as the route needs its id. The rows that call it show only with
    // a count above 0, which itself comes from a loaded form.
    readAnswers: () =>
      form &&
      router.push({
        pathname: '/community/[id]/intake/answers',
        params: { id: communityId, formId: form.id },
      }),
  };
}

/** As they stand on the page of the rates. */
export function Questions({ communityId }: { communityId: string }) {
  const {
    consult,
    intake,
    nicheA: { consultManage },
  } = useStrings();
  const words = consultManage;
  // The row for adding a question is drawn only while there are none, since the button in the
  // heading does the same at other times.
  const { fields, answerCount, build, readAnswers } = useConsultForm(communityId);
  return (
    <View style={{ gap: 8 }}>
      <View style={styles.head}>
        <View style={styles.words}>
          <Micro>{words.answerFirst(fields.length)}</Micro>
        </View>
        <Button variant="mini" kitIcon="plus" title={words.add} onPress={build} />
      </View>
      <Card kind="list" divided>
        {fields.map(({ key, label, required }) => (
          <Row
            key={key}
            chevron
            wrap
            title={label}
            meta={required ? consult.required : consult.optionalQ}
            onPress={build}
          />
        ))}
        {fields.length === 0 ? <Row chevron title={consult.addQuestion} onPress={build} /> : null}
        {answerCount > 0 ? (
          <Row chevron title={intake.entry.answers(answerCount)} onPress={readAnswers} />
        ) : null}
      </Card>
    </View>
  );
}

/** As they stand on the page of everything that is sold in person. */
export function ConsultQuestions({ communityId, title }: { communityId: string; title?: string }) {
  const { c } = useTheme();
  const { consult, intake } = useStrings();
  // With no button in this heading, the row for adding stays below the questions however many
  // there are.
  const { fields, answerCount, build, readAnswers } = useConsultForm(communityId);
  return (
    <View style={{ gap: 8 }}>
      <View style={styles.head}>
        <Micro>{title ?? consult.questions}</Micro>
        <Text numberOfLines={1} style={[typeStyle('metaSm'), styles.words, { color: c.meta }]}>
          {consult.questionsSub}
        </Text>
      </View>
      <RowsCard>
        {fields.map(({ key, label, required }) => (
          <InRow
            key={key}
            look="question"
            title={label}
            meta={required ? consult.required : consult.optionalQ}
            onPress={build}
          />
        ))}
        <InRow look="add" icon="plus" title={consult.addQuestion} onPress={build} />
        {answerCount > 0 ? (
          <InRow icon="users" title={intake.entry.answers(answerCount)} onPress={readAnswers} />
        ) : null}
      </RowsCard>
    </View>
  );
}

/**
 * The words take the room that is left and may shrink, so a long text does not push its neighbour
 * out of the row.
 */
const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', gap: 10, marginTop: 8 },
  words: { flex: 1, minWidth: 0 },
});
