import { useQuery } from '@tanstack/react-query';
import { useRouter } from 'expo-router';

import type { Task } from '@/contract/tasks';
import type { Test } from '@/contract/tests';
import { takesWork } from '@/core/format/taskRules';
import { useStrings } from '@/core/locale/useStrings';
import { removedTasksQuery, tasksQuery } from '@/core/queries/tasks';
import { useProgramList } from '@/features/programs/usePrograms';
import { useSeriesOfProduct } from '@/features/tests/useSeriesOfProduct';
import { Button } from '@/kit/buttons/Button';
import { Note } from '@/kit/cards/Note';
import { toHref } from '@/shell/toHref';

interface UnlocksProps {
  communityId: string;
  productId: string;
}

export const useProgramOfProduct = (communityId: string, productId: string) =>
  useProgramList(communityId).data?.find((program) => program.productId === productId);

const taskOf = (tasks: Task[] | undefined, productId: string) =>
  tasks?.find(({ service }) => service?.productId === productId);

/** The task whose review is sold by it. */
export const useTaskOfProduct = (communityId: string, productId: string) =>
  taskOf(useQuery({ ...tasksQuery(communityId), staleTime: 60_000 }).data, productId);

/** One of them sells the review of a task. */
export function useSellsReview(communityId: string, productIds: string[]) {
  const enabled = productIds.length > 0;
  const { data } = useQuery({ ...tasksQuery(communityId), staleTime: 60_000, enabled });
  return productIds.some((productId) => taskOf(data, productId));
}

/** Its buyer has it at once in the app: a program, tests, a review. */
export function useOpensByItself(communityId: string, productId = '') {
  const program = useProgramOfProduct(communityId, productId);
  const series = useSeriesOfProduct(communityId, productId);
  const task = useTaskOfProduct(communityId, productId);
  return !!(program ?? series ?? task);
}

export function UnlocksProgram({ communityId, productId }: UnlocksProps) {
  const router = useRouter();
  const { programs, unlocks } = useStrings();
  const program = useProgramOfProduct(communityId, productId);
  if (!program) return null;
  const open = () => router.push(toHref(`/community/${communityId}/programs/${program.id}`));
  return (
    <Note
      icon="activity"
      title={programs.unlocks(program.title)}
      text={programs.unlocksSub}
      action={<Button variant="mini" title={unlocks.programs} onPress={open} />}
    />
  );
}

export function UnlocksTests({ communityId, productId, owned = false }: UnlocksProps & { owned?: boolean }) {
  const router = useRouter();
  const { tests, unlocks } = useStrings();
  const series = useSeriesOfProduct(communityId, productId);
  if (!series) return null;
  const open = () => router.push(toHref(`/community/${communityId}/tests/series/${productId}`));
  const count = (state: Test['state']) => series.tests.filter((test) => test.state === state).length;
  return (
    <Note
      icon="check-square"
      title={owned ? unlocks.yourTests(series.testCount) : tests.unlocksTests(series.testCount)}
      text={
        owned ? unlocks.yourTestsSub : tests.unlocksSub(count('open'), count('upcoming'), count('closed'))
      }
      action={<Button variant="mini" title={tests.seeInside} onPress={open} />}
    />
  );
}

/** A review is bought for one task, and the work is sent there. */
export function UnlocksReview({ communityId, productId, owned = false }: UnlocksProps & { owned?: boolean }) {
  const router = useRouter();
  const { tasks: words } = useStrings();
  const { data: tasks } = useQuery({ ...tasksQuery(communityId), staleTime: 60_000 });
  const listed = taskOf(tasks, productId);
  // A review that was paid for is given also when its task was removed.
  const removed = useQuery({ ...removedTasksQuery(communityId), enabled: tasks && !listed }).data;
  const task = listed ?? taskOf(removed, productId);
  if (!task) return null;
  const open = () => router.push(toHref(`/community/${communityId}/tasks/${task.id}`));
  const { mine, service } = task;
  const toSend = service?.paid ? words.reviewPaid : words.reviewSub;
  // Its payment lasts until the work is given back.
  const isSent = !takesWork(task) || (owned && !service?.paid);
  return (
    <Note
      icon="clipboard"
      title={words.reviewOf(task.title)}
      text={mine && isSent ? words.status[mine.status] : toSend}
      action={<Button variant="mini" title={words.open} onPress={open} />}
    />
  );
}
