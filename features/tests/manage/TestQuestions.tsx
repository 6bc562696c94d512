/*
 * Lists a test's questions or its samples, with one entry at a time open for editing and a form
 * for adding another. `kind` chooses which of the two queries feeds the list, and it tells AddOne
 * where to send. AddOne holds its own draft and marks the tests queries stale after a save, which
 * is how a new entry reaches the list. Once a test is taken, adding and importing questions are no
 * longer offered, while samples stay open to additions.
 */
import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';

import type { TestQuestion } from '@/contract/tests';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { isUnclear } from '@/core/api/isUnclear';
import { useStrings } from '@/core/locale/useStrings';
import { questionsQuery, samplesQuery, testDetailQuery, testsKey } from '@/core/queries/tests';
import { says } from '@/core/writes/says';
import { useMutation } from '@/core/writes/useMutation';
import { useKeptForm } from '@/features/posts/writing/useKeptForm';
import { ManagePage } from '@/features/studio/ManagePage';
import { reportSaveFailure } from '@/features/studio/saveNotes';
import { Button } from '@/kit/buttons/Button';
import { ButtonRow } from '@/kit/buttons/ButtonRow';
import { Note } from '@/kit/cards/Note';
import { Segmented } from '@/kit/choices/Segmented';
import { FormCard } from '@/kit/fields/FormCard';
import { leaveUnlessAsked } from '@/kit/layout/leaveAskers';
import { useLeaveGuard } from '@/kit/layout/useLeaveGuard';
import { useProgressiveCount } from '@/kit/list/useProgressiveCount';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Stack } from '@/kit/page/Stack';
import { EmptyState } from '@/kit/states/EmptyState';
import { ListState } from '@/kit/states/ListState';

import { AnsweredQuestion } from '../result/AnsweredQuestion';
import { useTestsCtx } from '../frame/useTestsCtx';
import { ImportSheet, useQuestionImport } from './ImportSheet';
import { EditQuestion } from './EditQuestion';
import { emptyQuestion, type QuestionDraft, questionOf } from './questionDraft';
import { QuestionFields } from './QuestionFields';

type Kind = 'questions' | 'samples';

/** A test's questions, and the samples that everybody may see. */
export function TestQuestions({ testId, imports }: { testId: string; imports: boolean }) {
  const { communityId, communityName } = useTestsCtx();
  const words = useStrings().tests.making;
  const [kind, setKind] = useState<Kind>('questions');
  // The id of the entry shown as a form, or null. An id that is not in the current list opens
  // nothing.
  const [editing, setEditing] = useState<string | null>(null);
  const test = useQuery(testDetailQuery(communityId, testId)).data;
  // Both lists are read whichever is shown, because the switch gives the count of each.
  const questions = useQuery(questionsQuery(communityId, testId));
  const samples = useQuery(samplesQuery(communityId, testId));
  const query = kind === 'questions' ? questions : samples;
  const list = query.data ?? [];
  // Limits only how many rows are rendered. The count above them and the last entry handed to
  // AddOne come from the whole list.
  const drawn = useProgressiveCount(list.length);
  // False for samples, and false as well until the test has loaded.
  const isTaken = kind === 'questions' && Boolean(test?.isTaken);
  const sheet = useQuestionImport(communityId, testId);
  // With an entry already open, the change is handed to leaveUnlessAsked, since it would close a
  // form that may hold unsaved text. With none open there is nothing to lose, and the id is set at
  // once.
  const edit = (id: string) => (editing ? leaveUnlessAsked(() => setEditing(id)) : setEditing(id));
  return (
    <ManagePage communityId={communityId} title={test?.title ?? words.questions} subtitle={communityName}>
      <Stack>
        <Segmented
          options={[
            { key: 'questions', label: words.questions, count: questions.data?.length },
            { key: 'samples', label: words.samples, count: samples.data?.length },
          ]}
          value={kind}
          onChange={(next) => next !== kind && leaveUnlessAsked(() => setKind(next))}
        />
        {isTaken ? (
          <Note kitIcon="info" text={words.isTaken} />
        ) : kind === 'questions' ? (
          <Note
            kitIcon="file"
            title={words.fromFile}
            text={words.fromFileBody}
            action={
              <Button
                variant="mini"
                miniTone={imports ? 'p' : 'soft'}
                title={words.pickFile}
                loading={sheet.pick.isPending}
                onPress={() => sheet.pick.mutate()}
              />
            }
          />
        ) : (
          <Note kitIcon="eye" text={words.samplesBody} />
        )}
        {isTaken ? null : <AddOne key={kind} kind={kind} testId={testId} last={list.at(-1)} />}
        {list.length > 0 ? <SectionLabel text={words.soFar} count={list.length} /> : null}
        {query.data?.length ? null : (
          <ListState
            query={query}
            empty={<EmptyState kitIcon="file" title={words.noQuestions} body={words.noQuestionsBody} />}
          />
        )}
        {list
          .slice(0, drawn)
          .map((question, at) =>
            question.id === editing ? (
              <EditQuestion
                key={question.id}
                testId={testId}
                kind={kind}
                question={question}
                isTaken={isTaken}
                stays={isTaken && list.length === 1}
                onDone={() => setEditing(null)}
              />
            ) : (
              <AnsweredQuestion
                key={question.id}
                {...question}
                number={at + 1}
                action={
                  <Button
                    variant="mini"
                    full={false}
                    title={words.edit}
                    aria-label={words.editOf(at + 1)}
                    onPress={() => edit(question.id)}
                  />
                }
              />
            ),
          )}
      </Stack>
      <ImportSheet {...sheet} />
    </ManagePage>
  );
}

interface AddOneProps {
  kind: Kind;
  testId: string;
  /** The next question is mostly of the same subject. */
  last?: TestQuestion;
}

/**
 * Rendered with the kind as its key, so switching between questions and samples mounts a new form
 * with a draft of its own and does not carry text across.
 */
function AddOne({ kind, testId, last }: AddOneProps) {
  const client = useQueryClient();
  const { communityId } = useTestsCtx();
  const { tests, forms } = useStrings();
  const words = tests.making;
  // `last` is read on mount only, so a list that changes later does not touch what is being typed.
  const [draft, setDraft] = useState(() => emptyQuestion(last?.subject, last?.section));
  const guard = useLeaveGuard(draft);
  const set = (change: Partial<QuestionDraft>) => setDraft((now) => ({ ...now, ...change }));
  // Null until the draft makes a whole question: a single filled option is too few, and the right
  // answer may not be a blank one. The add button then shows what is needed.
  const question = questionOf(draft);
  // True when an earlier try may have reached the server without this form knowing. The next save
  // then looks before it sends.
  const [wasLost, setLost] = useState(false);
  // Without a body no draft is handed over, so a subject carried on from the last question does
  // not count as something typed.
  const typed: { draft?: QuestionDraft } = draft.body ? { draft } : {};
  useKeptForm(`${kind}.${testId}`, typed, (kept) => {
    if (kept.draft) setDraft(kept.draft);
    // The app may have ended on its way.
    setLost(true);
  });
  const save = useMutation({
    async mutationFn() {
      // The `!` relies on the add button, which gives a reason in place of saving while `question`
      // is null. Samples are sent without subject and section, so both are taken out here.
      const { subject: _subject, section: _section, ...sample } = question!;
      if (wasLost) {
        const read = kind === 'samples' ? samplesQuery : questionsQuery;
        // Past the cache, as a cached list could not show whether the earlier try arrived. Only
        // the last entry is looked at.
        const newest = (await client.fetchQuery({ ...read(communityId, testId), staleTime: 0 })).at(-1);
        // The earlier try did arrive. Returning counts as success, so the form is cleared and the
        // question is not added twice.
        if (newest && says(newest, question!)) return;
      }
      const request = {
        params: { path: { communityId, testId } },
        body: { questions: [kind === 'samples' ? sample : question!] },
      };
      await answerOf(
        kind === 'samples'
          ? api.POST('/v1/communities/{communityId}/tests/{testId}/samples', request)
          : api.POST('/v1/communities/{communityId}/tests/{testId}/questions', request),
      );
    },
    onSuccess() {
      // The doubt is settled, so the next question is sent without reading the list first.
      setLost(false);
      // Subject and section stay for the next question; body, options and explanation start
      // afresh.
      setDraft(emptyQuestion(draft.subject, draft.section));
      guard.rebase();
      void client.invalidateQueries({ queryKey: testsKey(communityId) });
    },
    onError(error) {
      // Doubt stays until a save succeeds. A later, plain refusal says nothing about whether the
      // earlier try got through.
      setLost((lost) => lost || isUnclear(error));
      reportSaveFailure(error, forms);
    },
  });
  return (
    <FormCard>
      <QuestionFields draft={draft} isSample={kind === 'samples'} onChange={set} />
      <ButtonRow>
        {draft.options.length < 6 ? (
          <Button
            variant="quiet"
            kitIcon="plus"
            title={words.addOption}
            onPress={() => set({ options: [...draft.options, ''] })}
          />
        ) : null}
        <Button
          variant="secondary"
          title={words.addQuestion}
          loading={save.isPending}
          whyNot={!question && words.needs}
          onPress={() => save.mutate()}
        />
      </ButtonRow>
    </FormCard>
  );
}
