import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';

import type { StoredQuestion, TestQuestion } from '@/contract/tests';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { useStrings } from '@/core/locale/useStrings';
import { confirmAction } from '@/core/overlays/confirmAction';
import { questionsQuery, samplesQuery, testsKey } from '@/core/queries/tests';
import { useMutation } from '@/core/writes/useMutation';
import { reportSaveFailure } from '@/features/studio/saveNotes';
import { Button } from '@/kit/buttons/Button';
import { ButtonRow } from '@/kit/buttons/ButtonRow';
import { showToast } from '@/kit/dialogs/showToast';
import { FormCard } from '@/kit/fields/FormCard';
import { leaveUnlessAsked } from '@/kit/layout/leaveAskers';
import { useLeaveGuard } from '@/kit/layout/useLeaveGuard';

import { useTestsCtx } from '../frame/useTestsCtx';
import { correctedOn, draftOf, optionLines, type QuestionDraft, questionOf } from './questionDraft';
import { QuestionFields } from './QuestionFields';

interface EditQuestionProps {
  testId: string;
  kind: 'questions' | 'samples';
  question: StoredQuestion;
  /** Then it keeps as many options as it has. */
  isTaken: boolean;
  /** No other could be added in its place. */
  stays: boolean;
  onDone: () => void;
}

/** Corrects one question where it stands. */
export function EditQuestion({ testId, kind, question, isTaken, stays, onDone }: EditQuestionProps) {
  const client = useQueryClient();
  const { communityId } = useTestsCtx();
  const { common, forms, tests } = useStrings();
  const words = tests.making;
  const [opened, setOpened] = useState<TestQuestion>(question);
  const [stands, setStands] = useState<string>();
  const [draft, setDraft] = useState(() => draftOf(question));
  const guard = useLeaveGuard(draft);
  const corrected = questionOf(draft);
  const hasAll = !isTaken || corrected?.options.length === question.options.length;
  const path = `/v1/communities/{communityId}/tests/{testId}/${kind}/{questionId}` as const;
  const params = { path: { communityId, testId, questionId: question.id } };
  const after = {
    async onSuccess() {
      await client.invalidateQueries({ queryKey: testsKey(communityId) });
      guard.release();
      onDone();
    },
    onError: (error: Error) => reportSaveFailure(error, forms),
  };
  const save = useMutation({
    async mutationFn(typed: TestQuestion) {
      const read = kind === 'samples' ? samplesQuery : questionsQuery;
      const all = await client.fetchQuery({ ...read(communityId, testId), staleTime: 0 });
      const now = all.find(({ id }) => id === question.id) ?? opened;
      const { clashes, draft: merged } = correctedOn(now, { opened, typed });
      if (clashes) return { now, merged };
      await answerOf(api.PUT(path, { params, body: questionOf(merged)! }));
      return null;
    },
    onSuccess(clash) {
      if (!clash) return after.onSuccess();
      setOpened(clash.now);
      setStands(optionLines(clash.now));
      setDraft(clash.merged);
      return showToast(forms.changedMeanwhile, { tone: 'care' });
    },
    onError: after.onError,
  });
  const remove = useMutation({ mutationFn: () => answerOf(api.DELETE(path, { params })), ...after });
  const set = (change: Partial<QuestionDraft>) => setDraft((now) => ({ ...now, ...change }));
  return (
    <FormCard>
      <QuestionFields draft={draft} isSample={kind === 'samples'} stands={stands} onChange={set} />
      <ButtonRow>
        <Button variant="secondary" title={common.cancel} onPress={() => leaveUnlessAsked(onDone)} />
        <Button
          title={words.saveQuestion}
          loading={save.isPending}
          whyNot={(!corrected && words.needs) || (!hasAll && words.sameOptions)}
          onPress={() => save.mutate(corrected!)}
        />
      </ButtonRow>
      {stays ? null : (
        <Button
          variant="quiet"
          title={words.removeQuestion}
          loading={remove.isPending}
          onPress={() =>
            confirmAction({
              title: words.removeAsk,
              message: isTaken ? words.isTaken : null,
              confirmLabel: words.removeQuestion,
              cancelLabel: common.cancel,
              onConfirm: () => remove.mutate(),
            })
          }
        />
      )}
    </FormCard>
  );
}
