import type { Submission } from '@/contract/tasks';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { Note } from '@/kit/cards/Note';
import { showToast } from '@/kit/dialogs/showToast';
import { useLeaveGuard } from '@/kit/layout/useLeaveGuard';

import { takesWork } from '@/core/format/taskRules';
import { AnswerPages } from './AnswerPages';
import { UploadAgain, usePageWords, WorkFields } from './pieces';
import { TaskFrame, type TaskPageProps } from './TaskFrame';
import { useWork } from './useWork';

export interface SendPageProps extends TaskPageProps {
  onSent: (submission: Submission) => void;
}

/** Sends pages, a file or a link to a task. */
export function TaskSendPhone({ onSent, ...page }: SendPageProps) {
  const { communityId, task } = page;
  const {
    tasks,
    nicheB: { task: words },
  } = useStrings();
  const { creatorFirst } = usePageWords(communityId);
  const work = useWork(communityId, task);
  const guard = useLeaveGuard(work.link);
  if (!takesWork(task)) return <TaskFrame {...page} />;
  const send = () =>
    work.submit.mutate(work.body(), {
      onError: (error) => showToast(error, { tone: 'failed' }),
      onSuccess(sent) {
        guard.release();
        onSent(sent);
      },
    });
  return (
    <TaskFrame
      {...page}
      bar={
        <Button
          send
          title={work.uploading ? tasks.uploading(work.pct ?? 0) : words.sendTo(creatorFirst)}
          loading={work.submit.isPending}
          disabled={work.isWaiting}
          whyNot={work.pages?.problem ?? (!work.canSend && tasks.pickFirst)}
          onPress={send}
        />
      }
    >
      {work.pages ? <AnswerPages answer={work.pages} /> : null}
      <WorkFields task={{ ...task, accepts: work.accepts }} work={work} />
      {work.problem ? <Note kitIcon="alert" tone="red" text={work.problem} /> : null}
      <UploadAgain work={work} />
    </TaskFrame>
  );
}
