import { useMutation, useQuery, useQueryClient } from '@tanstack/react-query';
import { useRef, useState } from 'react';

import type { Group } from '@/contract/group';
import type { GroupJoinOutcome } from '@/contract/join';
import { joinGroup } from '@/core/communities/joinGroup';
import { useStrings } from '@/core/locale/useStrings';
import { intakeByOwnerQuery } from '@/core/queries/intake';
import { answersToSend, type IntakeDraft, missingKeys } from '@/features/intake/answers';
import { AnswerFields } from '@/features/intake/fields/AnswerFields';
import { sendAnswers } from '@/features/intake/sendAnswers';
import { Button } from '@/kit/buttons/Button';
import { showToast } from '@/kit/dialogs/showToast';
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
  const owned = useQuery({ ...intakeByOwnerQuery(communityId, 'group', group.id), refetchOnMount: 'always' });
  const form = owned.data?.form;
  const [draft, setDraft] = useState<IntakeDraft>({});
  const [answer, setAnswer] = useState('');
  const [uploading, setUploading] = useState<string[]>([]);
  const [wasTried, setTried] = useState(false);
  const guard = useLeaveGuard({ draft, answer });
  const missing = form ? missingKeys(form.fields, draft) : [];
  const unanswered = !!group.joinQuestion && !answer.trim();

  /** What the platform has already: a second try after a failed join sends it only if it has changed. */
  const stored = useRef<string>(null);
  const submit = useMutation({
    async mutationFn() {
      const answers = form && JSON.stringify([form.id, answersToSend(form.fields, draft)]);
      if (form && answers && answers !== stored.current) {
        await sendAnswers(client, communityId, form, draft);
        stored.current = answers;
      }
      return joinGroup(communityId, group.id, answer);
    },
  });

  function send() {
    setTried(true);
    const first = form?.fields.find(({ key }) => key === missing[0]);
    if (first) showToast(intake.answer.stillOpen(first.label, missing.length - 1), { tone: 'care' });
    if (first || unanswered) return;
    submit.mutate(undefined, {
      onSuccess({ outcome }) {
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
  const foot = (
    <Button
      send
      title={mastermind.send}
      loading={submit.isPending || submit.isSuccess}
      whyNot={uploading.length > 0 && intake.answer.waitForUploads}
      onPress={send}
    />
  );
  return (
    <GroupFrame {...bar} foot={foot}>
      <PurposeLine text={intake.answer.whoReads} />
      {form ? (
        <AnswerFields
          fields={form.fields}
          draft={draft}
          invalid={wasTried ? missing : []}
          onChange={(key, value) => setDraft((now) => ({ ...now, [key]: value }))}
          onBusy={(key, busy) =>
            setUploading((now) => [...now.filter((each) => each !== key), ...(busy ? [key] : [])])
          }
        />
      ) : null}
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
