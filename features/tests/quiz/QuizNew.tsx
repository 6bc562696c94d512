import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';

import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { useLocale } from '@/core/locale/useLocale';
import { useStrings } from '@/core/locale/useStrings';
import { groupsQuery } from '@/core/queries/groups';
import { testsKey, testsQuery } from '@/core/queries/tests';
import { says } from '@/core/writes/says';
import { useMutation } from '@/core/writes/useMutation';
import { useKeptForm } from '@/features/posts/writing/useKeptForm';
import { createOnce } from '@/features/selling/createOnce';
import { ManagePage } from '@/features/studio/ManagePage';
import { reportSaveFailure } from '@/features/studio/saveNotes';
import { ActionBar } from '@/kit/buttons/ActionBar';
import { Button } from '@/kit/buttons/Button';
import { ButtonRow } from '@/kit/buttons/ButtonRow';
import { showToast } from '@/kit/dialogs/showToast';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';
import { RowInput } from '@/kit/fields/RowInput';
import { useLeaveGuard } from '@/kit/layout/useLeaveGuard';
import { Stack } from '@/kit/page/Stack';
import { PickRow } from '@/kit/rows/PickRow';
import { goBack } from '@/shell/goBack';
import { useRouterHere } from '@/shell/useRouterHere';

import { soonLabel } from '../frame/testLabels';
import { useTestsCtx } from '../frame/useTestsCtx';
import { defaultMarking, markingOf } from '../manage/marking';
import { OptionRows } from '../manage/OptionRows';
import { emptyQuestion, type QuestionDraft, questionOf } from '../manage/questionDraft';
import { quizTitle } from './quizTitle';
import { nextSevenAm } from './quizMoments';

const TEST = '/v1/communities/{communityId}/tests/{testId}';

/** One question for a group, which opens the next morning. */
export function QuizNew() {
  const router = useRouterHere();
  const client = useQueryClient();
  const { communityId, communityName, niche } = useTestsCtx();
  const { tests, forms } = useStrings();
  const locale = useLocale();
  const { dailyQuiz: words, making } = tests;
  const allGroups = useQuery(groupsQuery(communityId)).data;
  const groups = (allGroups ?? []).filter(({ archivedAt }) => !archivedAt);
  const [draft, setDraft] = useState(() => emptyQuestion());
  const [madeId, setMadeId] = useState<string | null>(null);
  const [picked, setPicked] = useState<string | null>(null);
  const groupId = picked ?? groups[0]?.id ?? null;
  const guard = useLeaveGuard([draft, picked]);
  useKeptForm(madeId ? undefined : `quiz.${communityId}`, { draft, picked }, (kept) => {
    setDraft(kept.draft);
    setPicked(kept.picked);
  });
  const [once] = useState(() =>
    createOnce(async () => client.fetchQuery({ ...testsQuery(communityId), staleTime: 0 })),
  );
  const set = (change: Partial<QuestionDraft>) => setDraft((now) => ({ ...now, ...change }));
  const question = questionOf(draft);
  const create = useMutation({
    async mutationFn(publish: boolean) {
      const opensAt = publish ? nextSevenAm(new Date()).toISOString() : null;
      const fields = {
        title: quizTitle(question!.body),
        kind: 'daily_quiz' as const,
        durationS: 120,
        marking: markingOf(defaultMarking(niche)) ?? undefined,
        shuffle: false,
        showAnswers: 'after_submit' as const,
        rankAfterClose: false,
        groupId,
        ...(opensAt && { opensAt }),
      };
      const change = (testId: string) =>
        answerOf(api.PATCH(TEST, { params: { path: { communityId, testId } }, body: fields }));
      const make = () =>
        once({
          create: () =>
            answerOf(
              api.POST('/v1/communities/{communityId}/tests', {
                params: { path: { communityId } },
                body: { ...fields, publish: false },
              }),
            ),
          isIt: (made) => says(made, { title: fields.title, kind: 'daily_quiz', groupId }),
          change: ({ id: testId }) => change(testId),
        });
      const correct = async (testId: string) => {
        const path = { communityId, testId };
        const { questions } = await answerOf(api.GET(`${TEST}/questions`, { params: { path } }));
        const at = { params: { path: { ...path, questionId: questions[0]!.id } } };
        return answerOf(api.PUT(`${TEST}/questions/{questionId}`, { ...at, body: question! }));
      };
      // An earlier press may have made it, and failed after that.
      const { id, questionCount } = await (madeId ? change(madeId) : make());
      setMadeId(id);
      const params = { path: { communityId, testId: id } };
      await (questionCount === 0
        ? answerOf(api.POST(`${TEST}/questions`, { params, body: { questions: [question!] } }))
        : correct(id));
      if (publish) await answerOf(api.PATCH(TEST, { params, body: { published: true } }));
      return opensAt;
    },
    onSuccess(opensAt) {
      guard.release();
      void client.invalidateQueries({ queryKey: testsKey(communityId) });
      // With its day: whoever writes those of a week sees that they all come tomorrow.
      const said = opensAt ? tests.opensOn(soonLabel(opensAt, locale)) : making.saved;
      showToast(said, { icon: 'check', tone: 'done' });
      goBack(router);
    },
    onError: (error) => reportSaveFailure(error, forms),
  });
  const button = (publish: boolean) => ({
    loading: create.isPending && create.variables === publish,
    disabled: !allGroups || create.isPending,
    whyNot: groupId ? !question && making.needs : words.noGroup,
    onPress: () => create.mutate(publish),
  });
  return (
    <ManagePage
      communityId={communityId}
      title={tests.newQuiz}
      subtitle={communityName}
      footer={
        <ActionBar>
          <ButtonRow>
            <Button variant="secondary" title={words.save} {...button(false)} />
            <Button title={words.publish} {...button(true)} />
          </ButtonRow>
        </ActionBar>
      }
    >
      <Stack>
        <FormCard>
          <PickRow
            label={making.group}
            value={groupId}
            options={groups.map(({ id: key, name: label }) => ({ key, label }))}
            onPick={setPicked}
          />
          <FormRow label={making.question}>
            <RowInput
              multiline
              aria-label={making.question}
              value={draft.body}
              onChangeText={(body) => set({ body })}
              maxLength={2000}
            />
          </FormRow>
          <FormRow label={making.options} hint={making.optionsHint}>
            <OptionRows
              options={draft.options}
              answer={draft.answer}
              onChange={(options) => set({ options })}
              onAnswer={(answer) => set({ answer })}
            />
          </FormRow>
        </FormCard>
        <FormCard>
          <FormRow optional label={making.why}>
            <RowInput
              multiline
              aria-label={making.why}
              value={draft.explanation}
              onChangeText={(explanation) => set({ explanation })}
              maxLength={2000}
            />
          </FormRow>
          <FormRow optional label={making.subject}>
            <RowInput
              aria-label={making.subject}
              value={draft.subject}
              onChangeText={(subject) => set({ subject })}
              maxLength={60}
            />
          </FormRow>
        </FormCard>
      </Stack>
    </ManagePage>
  );
}
