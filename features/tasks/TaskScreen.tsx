/*
 * Decides which page a task opens: the reviewers' body, or one of several pages for sending work.
 * TaskScreen waits for the task and for the review right, and loads the staff part for those who
 * help. For everyone else TaskToSend settles which child the work is for, lays that child's own
 * state over the task, and hands one shared set of props to the page that fits. Until a choice can
 * be made, TaskComing keeps the title and the way back on screen.
 */
import { useQuery } from '@tanstack/react-query';
import { type ReactNode, useState } from 'react';

import type { Task } from '@/contract/tasks';
import { lazyPart } from '@/core/boot/lazyPart';
import { useLoadedPart } from '@/core/boot/useLoadedPart';
import { useStrings } from '@/core/locale/useStrings';
import { taskQuery } from '@/core/queries/tasks';
import { readDraft } from '@/features/posts/writing/textDrafts';
import { useTextDraft } from '@/features/posts/writing/useTextDraft';
import { Pills } from '@/kit/forms/Pills';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Stack } from '@/kit/page/Stack';
import { SkeletonList } from '@/kit/states/SkeletonList';
import { SubTop } from '@/kit/top/SubTop';
import { LoadFailed } from '@/shell/LoadFailed';
import { ProgramActionScreen } from '@/shell/ProgramActionScreen';
import { toHref } from '@/shell/toHref';
import { usePaneBack } from '@/shell/usePaneBack';
import { useRouterHere } from '@/shell/useRouterHere';

import { childKey } from './send/useKeptFiles';
import { nicheTaskPage } from './send/nicheTaskPage';
import { usePageWords } from './send/pieces';
import { TaskFrame } from './send/TaskFrame';
import { TaskSendPhone } from './send/TaskSendPhone';
import { type ChildTask, childToGoOn, isSpeakingTask, sentCountOf } from '@/core/format/taskRules';
import { useReviewAccess } from './useReviewAccess';

/**
 * Kept outside the component, so the loader is the same function on each render.
 */
const loadReview = () => import('./review/TaskStaffBody');

/**
 * This and the three parts below are imported on demand, so a member downloads the code of a
 * sending page when it is needed. TaskComing needs communityId and onBack, and both are in the
 * props these pages get.
 */
const PaidReviewPhone = lazyPart(
  async () => (await import('./send/PaidReviewPhone')).PaidReviewPhone,
  TaskComing,
);
const DanceTaskPhone = lazyPart(
  async () => (await import('./send/DanceTaskPhone')).DanceTaskPhone,
  TaskComing,
);
const ExamAnswerPhone = lazyPart(
  async () => (await import('./send/ExamAnswerPhone')).ExamAnswerPhone,
  TaskComing,
);
const TaskVoicePhone = lazyPart(
  async () => (await import('./send/TaskVoicePhone')).TaskVoicePhone,
  TaskComing,
);

interface TaskComingProps {
  communityId: string;
  onBack: () => void;
  /** In place of the waiting rows. */
  children?: ReactNode;
}

function TaskComing({ communityId, onBack, children }: TaskComingProps) {
  const { title, sub } = usePageWords(communityId);
  return (
    <ProgramActionScreen top={<SubTop title={title} subtitle={sub} onBack={onBack} />}>
      {children ?? <SkeletonList variant="row" count={3} />}
    </ProgramActionScreen>
  );
}

interface TaskScreenProps {
  communityId: string;
  taskId: string;
  /** The child whose work is to be sent again. */
  placeId?: string;
}

/** A task: its reviewers see the work that came in, members send theirs. */
export function TaskScreen({ communityId, taskId, placeId }: TaskScreenProps) {
  const back = usePaneBack();
  const { can: helps, ready } = useReviewAccess(communityId);
  const { data: task, error, refetch } = useQuery(taskQuery(communityId, taskId));
  // Goes by helps and not by can, so that loading may start before the task has arrived.
  const review = useLoadedPart(ready && helps, loadReview);
  // Whoever helps in some groups alone may learn in others.
  const can = helps && !task?.asSender;
  // An error takes over the page when there is no task to show; if a later refetch fails, the task
  // already held stays on screen.
  if (!task && error)
    return (
      <TaskComing communityId={communityId} onBack={back}>
        <LoadFailed error={error} onBack={back} onRetry={() => void refetch()} />
      </TaskComing>
    );
  // Without the wait for ready, a reviewer could be shown the sending form first, since helps may
  // still change.
  if (!task || !ready || (can && !review)) return <TaskComing communityId={communityId} onBack={back} />;
  if (can && review) return <review.TaskStaffBody communityId={communityId} task={task} />;
  // A new try begins with empty fields.
  const key = `${task.id} ${sentCountOf(task)}`;
  return <TaskToSend key={key} communityId={communityId} whole={task} placeId={placeId} onBack={back} />;
}

interface TaskToSendProps {
  communityId: string;
  whole: Task;
  placeId?: string;
  onBack: () => void;
}

function TaskToSend({ communityId, whole, placeId, onBack }: TaskToSendProps) {
  const router = useRouterHere();
  const { community } = usePageWords(communityId);
  const { forWhom, forMe } = useStrings().tasks;
  const { children = [], service } = whole;
  // It stays with this child, whatever news comes of the others.
  const [first] = useState(() => childToGoOn(whole)?.placeId);
  // What was taken for a child is kept, and so is for whom.
  const key = childKey(whole);
  // The child named by the address wins over the kept draft; the draft is read when the address
  // names none.
  const [picked, pick] = useState(() => placeId ?? readDraft(key));
  useTextDraft(key, picked, pick);
  // An empty pick falls back to first because of the ||. A placeId that matches no child leaves
  // child undefined, which ends in the bare TaskFrame below.
  const child = children.find((each) => each.placeId === (picked || first));
  // The pages read mine and placeId from the task itself, so the chosen child's values are laid
  // over the whole; a task without children passes through as it is.
  const task: ChildTask = child ? { ...whole, mine: child.mine, placeId: child.placeId } : whole;
  const page = {
    communityId,
    task,
    onBack,
    // Replaces the form in the history, so that going back from the submission does not lead to a
    // form already sent.
    onSent: ({ id }: { id: string }) => router.replace(toHref(`/community/${communityId}/submissions/${id}`)),
    forWhom: children.length > 0 && (
      <Stack>
        <SectionLabel text={forWhom} />
        <Pills
          options={children.map((each) => ({ key: each.placeId, label: each.name ?? forMe }))}
          value={child?.placeId ?? null}
          onChange={pick}
        />
      </Stack>
    ),
  };
  // Nobody hands in the work of one child as the other's.
  if (children.length > 0 && !child) return <TaskFrame {...page} />;
  // A paid review is settled before the niche is looked at, so a paid task in a dance community
  // still opens the paid page.
  if (service) return <PaidReviewPhone {...page} service={service} />;
  const nichePage = nicheTaskPage(community?.niche, task);
  if (nichePage === 'dance') return <DanceTaskPhone {...page} />;
  if (nichePage === 'answer') return <ExamAnswerPhone {...page} />;
  return isSpeakingTask(task) ? <TaskVoicePhone {...page} /> : <TaskSendPhone {...page} />;
}
