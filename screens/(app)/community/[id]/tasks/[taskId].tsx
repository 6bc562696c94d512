import { TaskScreen } from '@/features/tasks/TaskScreen';
import { useCommunityParams } from '@/shell/communities/communityParams';

export default function TaskRoute() {
  const { id, taskId = '' } = useCommunityParams();
  return <TaskScreen key={taskId} communityId={id} taskId={taskId} />;
}
