/*
 * Shows a task to its staff: what was set, the work that came in, and the actions that fit its
 * state. A draft can be published from the bar, and a task that is not archived can be edited or
 * archived from the menu. Publishing and archiving share one mutation, which refreshes the task
 * queries afterwards. The sent work is loaded in growing portions and drawn with the rows of the
 * review queue.
 */
import { useQueryClient } from '@tanstack/react-query';
import { useRouter } from 'expo-router';
import { useState } from 'react';

import type { Task } from '@/contract/tasks';
import { dotted } from '@/core/format/dotted';
import { useStrings } from '@/core/locale/useStrings';
import { confirmAction } from '@/core/overlays/confirmAction';
import { changeTask, deleteTask, taskSubmissionsQuery, tasksKey } from '@/core/queries/tasks';
import { useMutation } from '@/core/writes/useMutation';
import { isUnverifiedError, useAskToVerify } from '@/features/selling/sellGate';
import { Button } from '@/kit/buttons/Button';
import { TopButton } from '@/kit/buttons/TopButton';
import { Card } from '@/kit/cards/Card';
import { Note } from '@/kit/cards/Note';
import { showToast } from '@/kit/dialogs/showToast';
import { Tag } from '@/kit/marks/Tag';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Sheet } from '@/kit/sheet/Sheet';
import { SheetList } from '@/kit/sheet/SheetList';
import { EmptyState } from '@/kit/states/EmptyState';
import { ListState } from '@/kit/states/ListState';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';
import { SubTop } from '@/kit/top/SubTop';
import { ProgramActionScreen } from '@/shell/ProgramActionScreen';
import { toHref } from '@/shell/toHref';
import { usePaneBack } from '@/shell/usePaneBack';

import { TaskTags } from '../list/TaskTags';
import { DemoRow } from '../send/DemoRow';
import { DueLine, usePageWords } from '../send/pieces';
import { SpeakingPrompt } from '../send/SpeakingPrompt';
import { isSpeakingTask } from '@/core/format/taskRules';
import { goesOut } from '../form/goesOut';
import { SentWork } from './ReviewQueue';
import { useMoreWork } from './useMoreWork';
import { WorkLeft } from './WorkLeft';

/** A task, for those who review the work that came in. */
export function TaskStaffBody({ communityId, task }: { communityId: string; task: Task }) {
  const { c } = useTheme();
  const router = useRouter();
  const back = usePaneBack();
  const client = useQueryClient();
  const words = useStrings().tasks;
  const askToVerify = useAskToVerify(communityId);
  const crumb = useTaskCrumb(communityId, task);
  // There are no chips here, so the first argument stays 0. The empty list as a default lets the
  // counting below run while nothing has loaded. The limit also shapes the count: with 30 asked
  // for and loading done, 30 rows read "30+", 12 read 12, and none show no number.
  const {
    query,
    data: sent = [],
    left,
  } = useMoreWork(0, (most) => taskSubmissionsQuery(communityId, task.id, most));
  // One mutation for both actions, so its pending state covers either, and the argument tells the
  // handlers which one ran.
  const act = useMutation({
    async mutationFn(what: 'archive' | 'publish') {
      // Archiving goes through the delete call. Publishing is an ordinary change to the task, with
      // the fields that goesOut makes from it.
      if (what === 'archive') await deleteTask(communityId, task.id);
      else await changeTask(communityId, task.id, goesOut(task));
    },
    onSuccess(_, what) {
      void client.invalidateQueries({ queryKey: tasksKey(communityId) });
      showToast(what === 'archive' ? words.archived : words.published, { icon: 'check', tone: 'done' });
      // An archived task is left at once; a published one stays open, and the refreshed task then
      // loses its draft tag and its publish button.
      if (what === 'archive') back();
    },
    // An account that is not verified yet is led to verification, because a message about the
    // failure would not get the reviewer any further.
    onError: (error) => (isUnverifiedError(error) ? askToVerify() : showToast(error, { tone: 'failed' })),
  });
  // Editing uses the same form as a new task, told by the query which one to load.
  const edit = () => router.push(toHref(`/community/${communityId}/tasks/new?edit=${task.id}`));
  // An archived task has neither menu nor publish button, and a note says that it is closed. Rows
  // of sent work get a copy with an empty task title, since the title already stands at the top;
  // spreading each one leaves the cached submissions untouched.
  return (
    <ProgramActionScreen
      top={
        <SubTop
          title={task.title}
          subtitle={crumb}
          onBack={back}
          right={
            task.archivedAt ? null : (
              <TaskMore task={task} onEdit={edit} onArchive={() => act.mutate('archive')} />
            )
          }
        />
      }
      bar={
        task.publishedAt || task.archivedAt ? null : (
          <Button title={words.publish} loading={act.isPending} onPress={() => act.mutate('publish')} />
        )
      }
    >
      {task.archivedAt ? <Note kitIcon="info" text={words.closed} /> : null}
      {isSpeakingTask(task) ? <SpeakingPrompt task={task} /> : null}
      <Card style={{ gap: 10 }}>
        {task.publishedAt ? <DueLine task={task} /> : <Tag tone="line" label={words.draft} />}
        <TaskTags task={task} />
        <Text style={[typeStyle('body'), { color: c.ink2 }]}>
          {task.instructions ?? words.noInstructions}
        </Text>
        {task.rubric.map(({ criterion, maxPoints }) => (
          <Text key={criterion} style={[typeStyle('meta'), { color: c.meta }]}>
            {dotted(criterion, words.maxPoints(maxPoints))}
          </Text>
        ))}
      </Card>
      {task.demo ? <DemoRow communityId={communityId} task={task} /> : null}
      <SectionLabel
        text={words.sentWork}
        count={left.isLoading || sent.length >= left.most ? `${sent.length}+` : sent.length || undefined}
      />
      {sent.length === 0 ? (
        <ListState
          query={query}
          empty={<EmptyState kitIcon="list" title={words.nothingSent} body={words.nothingSentBody} />}
        />
      ) : (
        <SentWork communityId={communityId} sent={sent.map((each) => ({ ...each, taskTitle: '' }))} />
      )}
      <WorkLeft shown={sent.length} {...left} />
    </ProgramActionScreen>
  );
}

/** Whom the task is set for, under its title. */
function useTaskCrumb(communityId: string, { batchName, groupName }: Task) {
  const { title } = usePageWords(communityId);
  const {
    nicheB: { task: words },
    tasks,
  } = useStrings();
  // The batch is named before the group, and a task with neither is set for everybody.
  return words.sub(title, batchName ?? groupName ?? tasks.whoAll);
}

interface TaskMoreProps {
  task: Task;
  onEdit: () => void;
  /**
   * Called only after the question has been confirmed, so it may archive without asking again.
   */
  onArchive: () => void;
}

/** What can be done with a task as a whole. */
function TaskMore({ task, onEdit, onArchive }: TaskMoreProps) {
  const { tasks: words, common } = useStrings();
  const [isOpen, setOpen] = useState(false);
  const close = () => setOpen(false);
  // Work that is still owed adds a second sentence to the warning, so that nobody archives such a
  // task unaware of it.
  const askToArchive = () =>
    confirmAction({
      title: words.archiveAsk(task.title),
      message: task.service?.isOwed ? `${words.archiveBody} ${words.archiveOwed}` : words.archiveBody,
      confirmLabel: words.archive,
      cancelLabel: common.cancel,
      onConfirm: onArchive,
    });
  // Wraps an action so that the sheet closes first. Without this it would still be open behind the
  // edit form or the question about archiving.
  const item = (run: () => void) => () => {
    close();
    run();
  };
  // The archive item leads to the question and not to the archiving itself, while editing starts
  // at once.
  return (
    <>
      <TopButton kitIcon="more" label={common.more} onPress={() => setOpen(true)} />
      <Sheet open={isOpen} title={task.title} onClose={close}>
        <SheetList
          items={[
            { key: 'edit', label: words.edit, icon: 'edit', onPress: item(onEdit) },
            {
              key: 'archive',
              label: words.archive,
              icon: 'trash',
              danger: true,
              onPress: item(askToArchive),
            },
          ]}
        />
      </Sheet>
    </>
  );
}
