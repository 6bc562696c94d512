/*
 * Shows the answers to one form in a single scrolling list: the opened answer as a full card in
 * the list's head, the rest as rows below it. Pressing a row puts its id in state, which swaps the
 * card, returns the old one to the rows and scrolls up. Whichever answer is shown and still new is
 * also reported to the server as opened, without a press.
 */
import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useEffect, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';

import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { useStrings } from '@/core/locale/useStrings';
import { intakeAnswersQuery, intakeFormQuery, intakeKeys } from '@/core/queries/intake';
import { ManagePage } from '@/features/studio/ManagePage';
import { CardCell } from '@/kit/cards/CardCell';
import { Note } from '@/kit/cards/Note';
import { useSafeBottom } from '@/kit/layout/safeBottom';
import { List, type ListHandle } from '@/kit/list/List';
import { Tag } from '@/kit/marks/Tag';
import { Stack } from '@/kit/page/Stack';
import { Hair } from '@/kit/rows/Hair';
import { EmptyState } from '@/kit/states/EmptyState';
import { ListState } from '@/kit/states/ListState';
import { gap } from '@/kit/theme/sizes';
import { publicAssetUrl } from '@/media/publicAssetUrl';

import { AnswerCard } from './AnswerCard';
import { answerMeta } from './answerMeta';
import { ManageSell29Row as AnswerRow } from './ManageSell29';

/** What members answered to one form: one of them opened, the others below. */
export function IntakeAnswersScreen({ communityId, formId }: { communityId: string; formId: string }) {
  const client = useQueryClient();
  const { intake, manageTab } = useStrings();
  // An empty form id would make a request for nothing, so both queries stay off. The screen then
  // says that the form is gone, and the loading state is held back as well.
  const form = useQuery({ ...intakeFormQuery(communityId, formId), enabled: formId !== '' });
  const query = useQuery({ ...intakeAnswersQuery(communityId, formId), enabled: formId !== '' });
  const [picked, setPicked] = useState<string | null>(null);
  const list = useRef<ListHandle>(null);
  const paddingBottom = useSafeBottom() + 24;
  const answers = query.data ?? [];
  // Falls back on the first answer, both before anything is picked and when the picked one is no
  // longer in the list. With no answers it is undefined.
  const shown = answers.find(({ id }) => id === picked) ?? answers[0];
  const others = answers.filter((answer) => answer !== shown);
  // Compared with false, so an answer without the flag does not count as new. The effect depends
  // on the id and not on the answer object: a refetch that brings the same answer again does not
  // post again.
  const newId = shown?.opened === false ? shown.id : null;
  useEffect(() => {
    if (!newId) return;
    const path = '/v1/communities/{communityId}/intake-answers/{answerId}/opened';
    // Only the query with exactly this key is refreshed; longer keys that begin with it are left
    // alone. A failed post stays silent, since the answer can be read all the same.
    answerOf(api.POST(path, { params: { path: { communityId, answerId: newId } } })).then(
      () => client.invalidateQueries({ queryKey: intakeKeys.forms(communityId), exact: true }),
      () => undefined,
    );
  }, [client, communityId, newId]);

  // It shows above the others.
  useEffect(() => {
    // Nothing is picked at first, so the list does not scroll on opening.
    if (picked) list.current?.scrollToTop();
  }, [picked]);

  const isGone = formId === '' || form.isError;
  const words = manageTab.intake;
  // The page does not scroll itself, because the list does; the card and the empty states go into
  // its head to scroll along with the rows.
  return (
    <ManagePage
      communityId={communityId}
      title={intake.answers.pane}
      section={form.data?.title ?? words.crumb}
      purpose={words.answersPurpose}
      scroll={false}
    >
      <List
        ref={list}
        rows={others}
        keyOf={({ id }) => id}
        contentStyle={{ paddingBottom }}
        head={
          <Stack style={styles.head}>
            {isGone ? (
              <EmptyState icon="clipboard" title={intake.answer.gone} body={intake.answer.goneBody} />
            ) : null}
            {!shown && formId ? (
              <ListState
                query={query}
                empty={
                  <EmptyState icon="inbox" title={intake.answers.empty} body={intake.answers.emptyBody} />
                }
              />
            ) : null}
            {shown ? <AnswerCard key={shown.id} answer={shown} meta={answerMeta(shown, words)} /> : null}
          </Stack>
        }
        draw={(answer) => {
          const name = answer.memberName ?? answer.alias ?? intake.answers.member;
          const isNew = answer.opened === false;
          // Rows are compared with the ends of `others` to round off the card and to leave out the
          // line above the first. A new answer shows its tag in place of the chevron.
          return (
            <CardCell first={answer === others[0]} last={answer === others.at(-1)}>
              {answer === others[0] ? null : <Hair />}
              <AnswerRow
                it={{
                  text: name,
                  meta: answerMeta(answer, words),
                  lead: { k: 'photo', name, uri: publicAssetUrl(answer.memberAvatarKey) },
                }}
                chevron={!isNew}
                right={isNew ? <Tag tone="soft" label={words.newTag} /> : undefined}
                onOpen={() => setPicked(answer.id)}
              />
            </CardCell>
          );
        }}
        foot={
          form.data?.hasSensitive ? (
            <Note kitIcon="lock" tone="meta" text={intake.answers.logged} style={styles.foot} />
          ) : null
        }
      />
    </ManagePage>
  );
}

const styles = StyleSheet.create({
  head: { paddingBottom: gap.block },
  foot: { marginTop: gap.block },
});
