import { useQuery } from '@tanstack/react-query';
import { View } from 'react-native';

import type { Task } from '@/contract/tasks';
import { rupees } from '@/core/format/rupees';
import { shortDate } from '@/core/format/shortDate';
import { priceToPay } from '@/core/format/taskRules';
import { useStrings } from '@/core/locale/useStrings';
import { useWarmRouter } from '@/core/prefetch/usePrefetch';
import { tasksQuery } from '@/core/queries/tasks';
import { FirstRows } from '@/kit/list/FirstRows';
import { Tag } from '@/kit/marks/Tag';
import { ListState } from '@/kit/states/ListState';
import { useOpenTask } from '@/features/tasks/list/useOpenTask';
import { useCanReview } from '@/features/tasks/useReviewAccess';
import { toHref } from '@/shell/toHref';

import { CardWords, HubCard } from '../cards/HubCard';
import { RichTile } from '../cards/RichTile';
import { EmptyPlace } from './EmptyPlace';
import { PlaceFrame } from './PlaceFrame';

const STAGE_TONES = {
  draft: 'line',
  todo: 'soft',
  submitted: 'plain',
  reviewing: 'plain',
  returned: 'mint',
  resubmit: 'gold',
} as const;

function TaskTag({ task, canReview }: { task: Task; canReview: boolean }) {
  const words = useStrings().hub.tasksPlace;
  const { publishedAt, toReviewCount = 0, asSender, mine } = task;
  if (publishedAt && canReview && !asSender)
    return toReviewCount > 0 ? <Tag label={words.toReview(toReviewCount)} tone="gold" /> : null;
  const stage = publishedAt ? (mine?.status ?? 'todo') : 'draft';
  const price = publishedAt && priceToPay(task);
  return <Tag label={price ? rupees(price) : words.stage[stage]} tone={STAGE_TONES[stage]} />;
}

interface HubTasksPageProps {
  communityId: string;
  communityName: string;
  creator: boolean;
  title?: string | null;
  onBack: () => void;
}

export function HubTasksPage({ communityId, communityName, creator, title, onBack }: HubTasksPageProps) {
  const router = useWarmRouter();
  const { hub } = useStrings();
  const words = hub.tasksPlace;
  const tasks = useQuery(tasksQuery(communityId));
  const canReview = useCanReview(communityId);
  const open = useOpenTask(communityId);
  const toNew = () => router.push(toHref(`/community/${communityId}/tasks/new`));
  const add = creator ? { title: words.add, onPress: toNew } : null;
  const lineOf = ({ batchName, groupName, dueAt }: Task) =>
    [batchName ?? groupName, dueAt && words.due(shortDate(dueAt))].filter(Boolean).join(' · ');
  return (
    <PlaceFrame
      title={title || hub.tiles.tasks}
      communityName={communityName}
      onBack={onBack}
      onRefresh={() => void tasks.refetch()}
      create={tasks.data?.length ? add : null}
    >
      {tasks.data?.length ? (
        <FirstRows first={20} rows={tasks.data}>
          {(rows) =>
            rows.map((task) => (
              <HubCard key={task.id} label={task.title} onPress={() => open(task)}>
                <RichTile kind="tasks" />
                <CardWords title={task.title} line={lineOf(task)} />
                <View>
                  <TaskTag task={task} canReview={canReview} />
                </View>
              </HubCard>
            ))
          }
        </FirstRows>
      ) : (
        <ListState
          query={tasks}
          empty={
            <EmptyPlace
              place="tasks"
              communityId={communityId}
              communityName={communityName}
              title={words.emptyTitle}
              add={add && { ...add, body: words.creatorBody }}
            />
          }
        />
      )}
    </PlaceFrame>
  );
}
