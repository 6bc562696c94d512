/*
 * Collects an application and sends it in two writes: first the answers to the group's own form,
 * if there is one, then the request to join with the free answer. The form is loaded first and
 * decides which fields appear. The field draft lives in useAnswerDraft, the free answer in local
 * state, and a leave guard watches both. On success the guard is released and the outcome goes to
 * the caller, who does the navigating.
 */
import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useRef, useState } from 'react';

import type { Group } from '@/contract/group';
import type { GroupJoinOutcome } from '@/contract/join';
import { joinGroup } from '@/core/communities/joinGroup';
import { useStrings } from '@/core/locale/useStrings';
import { intakeByOwnerQuery } from '@/core/queries/intake';
import { useMutation } from '@/core/writes/useMutation';
import { answersToSend } from '@/features/intake/answers';
import { AnswerFields } from '@/features/intake/fields/AnswerFields';
import { sendAnswers } from '@/features/intake/sendAnswers';
import { useAnswerDraft } from '@/features/intake/useAnswerDraft';
import { useKeptForm } from '@/features/posts/writing/useKeptForm';
import { Button } from '@/kit/buttons/Button';
import { useLeaveGuard } from '@/kit/layout/useLeaveGuard';
import { PurposeLine } from '@/kit/page/PurposeLine';
import { ListState } from '@/kit/states/ListState';
import { SkeletonDetail } from '@/kit/states/SkeletonDetail';

import { GroupFrame } from '../GroupFrame';
import { JoinAnswer } from '../join/JoinAnswer';
import { JoinError } from '../join/JoinError';

interface MastermindFormProps {
  communityId: string;
  communityName: string;
  group: Pick<Group, 'id' | 'name' | 'joinQuestion'>;
  onDone: (outcome: GroupJoinOutcome['outcome']) => void;
}

/** An application: the group's own form, if it has one, and its question. */
export function MastermindForm({ communityId, communityName, group, onDone }: MastermindFormProps) {
  const { nicheB, mastermind, joinGroup: joinWords, intake } = useStrings();
  const client = useQueryClient();
  // 'always' asks again on mount even if the cached form still counts as fresh. Missing data means
  // it has not loaded; data without a `form` means there are no fields to fill in.
  const owned = useQuery({ ...intakeByOwnerQuery(communityId, 'group', group.id), refetchOnMount: 'always' });
  const form = owned.data?.form;
  const { draft, wasTried, check, whyNot, fieldProps } = useAnswerDraft(form);
  const [answer, setAnswer] = useState('');
  const guard = useLeaveGuard({ draft, answer }, { unsaved: Boolean(whyNot) });
  // Blanks alone are no answer, so "  " still blocks sending. A group without a question never
  // blocks it.
  const unanswered = !!group.joinQuestion && !answer.trim();

  /** What the platform has already: a second try after a failed join sends it only if it has changed. */
  const stored = useRef<string>(null);
  // The order matters: if sending the answers fails, `stored` stays as it was and no join is
  // tried, so the next press sends them again. If only the join fails, the next press finds the
  // same text in `stored` and repeats just the join.
  const submit = useMutation({
    async mutationFn() {
      // The answers are compared as text, since new objects would never be equal. The form's id is
      // part of it, so the same answers to another form count as changed.
      const answers = form && JSON.stringify([form.id, answersToSend(form.fields, draft)]);
      if (form && answers && answers !== stored.current) {
        await sendAnswers(client, communityId, form, draft);
        stored.current = answers;
      }
      return joinGroup(communityId, group.id, answer);
    },
  });

  // Only the free answer goes through here, not the field draft. It is kept under a key per group,
  // and after success no key is passed any more.
  useKeptForm(submit.isSuccess ? undefined : `apply.${group.id}`, { answer }, (kept) =>
    setAnswer(kept.answer),
  );

  function send() {
    // check() stands first so that it runs on every press; the other way round, a missing answer
    // would skip it.
    if (!check() || unanswered) return;
    submit.mutate(undefined, {
      onSuccess({ outcome }) {
        // Released before onDone, because that callback leaves the screen being guarded.
        guard.release();
        onDone(outcome);
      },
    });
  }

  const bar = { title: nicheB.mastermind.apply, sub: nicheB.mastermind.formCrumb(group.name, communityName) };
  if (!owned.data)
    return (
      <GroupFrame {...bar}>
        <ListState query={owned} skeleton={<SkeletonDetail cover={false} />} />
      </GroupFrame>
    );
  // It goes on loading after success as well, so that it does not look ready again before the
  // screen has gone.
  const foot = (
    <Button
      send
      title={mastermind.send}
      loading={submit.isPending || submit.isSuccess}
      whyNot={whyNot}
      onPress={send}
    />
  );
  // The question field is there even when the group asks nothing, with a general label, and is
  // then optional. Its error waits until sending has been tried.
  return (
    <GroupFrame {...bar} foot={foot}>
      <PurposeLine text={intake.answer.whoReads} />
      {form ? <AnswerFields {...fieldProps} /> : null}
      <JoinAnswer
        label={group.joinQuestion ?? joinWords.why}
        value={answer}
        error={wasTried && unanswered && joinWords.answerRequired}
        onChange={setAnswer}
      />
      {submit.error ? <JoinError error={submit.error} /> : null}
    </GroupFrame>
  );
}
