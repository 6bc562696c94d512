/*
 * Shows the tasks of one community, with more for those who can review. The access check decides
 * whether drafts stay in the list and whether the buttons to set a task and to open the sent work
 * appear. The body waits for that check: first a skeleton, then either the empty state or the
 * rows. Every count and condition below works on the filtered list, not on the raw query data.
 */
import { useQuery } from '@tanstack/react-query';
import { useRouter } from 'expo-router';

import { useStrings } from '@/core/locale/useStrings';
import { tasksQuery } from '@/core/queries/tasks';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { FirstRows } from '@/kit/list/FirstRows';
import { PurposeLine } from '@/kit/page/PurposeLine';
import { EmptyState } from '@/kit/states/EmptyState';
import { ListState } from '@/kit/states/ListState';
import { SkeletonList } from '@/kit/states/SkeletonList';
import { SubTop } from '@/kit/top/SubTop';
import { ProgramActionScreen } from '@/shell/ProgramActionScreen';
import { toHref } from '@/shell/toHref';
import { useCrumb } from '@/shell/tools/useCrumb';
import { usePaneBack } from '@/shell/usePaneBack';

import { usePageWords } from '../send/pieces';
import { useReviewAccess } from '../useReviewAccess';
import { useTaskWords } from '../useTaskWords';
import { TaskRow } from './TaskRow';

/** All work that a community sets. */
export function TasksScreen({ communityId }: { communityId: string }) {
  const router = useRouter();
  const back = usePaneBack();
  const { tasks: texts } = useStrings();
  const words = useTaskWords();
  const { can, ready } = useReviewAccess(communityId);
  const { title, name } = usePageWords(communityId);
  const crumb = useCrumb(name);
  const query = useQuery(tasksQuery(communityId));
  // For a viewer who cannot review, drafts are gone before anything is counted, so a community
  // with drafts alone looks empty to them.
  const tasks = (query.data ?? []).filter(({ publishedAt }) => can || publishedAt);
  // Adds up what waits over all tasks, a missing count being 0: counts of 2, none and 3 give 5.
  const waiting = tasks.reduce((sum, { toReviewCount = 0 }) => sum + toReviewCount, 0);
  // Gives back a handler and does not navigate yet, so go('tasks/new') can be called while
  // rendering and pushes only on a press.
  const go = (page: string) => () => router.push(toHref(`/community/${communityId}/${page}`));
  // No tasks can also mean that the query has no data yet, which is why ListState gets the query
  // along with the empty state. The two buttons need tasks as well as access; in an empty
  // community the empty state offers the way to set the first one.
  return (
    <ProgramActionScreen
      top={<SubTop title={title} subtitle={crumb} onBack={back} />}
      bar={can && tasks.length > 0 ? <Button title={words.setTask} onPress={go('tasks/new')} /> : null}
    >
      {can ? <PurposeLine text={texts.purposeStaff} /> : null}
      {can && tasks.length > 0 ? (
        <Button
          variant="secondary"
          icon="inbox"
          title={words.toReview(waiting)}
          onPress={go('submissions')}
        />
      ) : null}
      {!ready ? <SkeletonList variant="row" count={3} /> : null}
      {ready && tasks.length === 0 ? (
        <ListState query={query} empty={<TaskEmpty staff={can} onAdd={go('tasks/new')} />} />
      ) : null}
      {ready && tasks.length > 0 ? (
        <FirstRows rows={tasks}>
          {(shown) => (
            <Card kind="list" divided>
              {shown.map((task) => (
                <TaskRow key={task.id} communityId={communityId} task={task} staff={can} />
              ))}
            </Card>
          )}
        </FirstRows>
      ) : null}
    </ProgramActionScreen>
  );
}

/**
 * Staff are invited to set a task. Others get plain words and a null action, though onAdd is
 * passed either way.
 */
function TaskEmpty({ staff, onAdd }: { staff: boolean; onAdd: () => void }) {
  const { empty, emptyBody } = useStrings().tasks;
  const words = useTaskWords();
  return (
    <EmptyState
      icon="clipboard"
      title={staff ? words.emptyCreator : empty}
      body={staff ? words.emptyCreatorBody : emptyBody}
      action={staff ? words.setTask : null}
      onAction={onAdd}
    />
  );
}
