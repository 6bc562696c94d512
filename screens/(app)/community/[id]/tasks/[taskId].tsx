/*
 * Shows one task, with an optional placeId. Only a change of taskId forces a remount.
 */
import { TaskScreen } from '@/features/tasks/TaskScreen';
import { useCommunityParams } from '@/shell/communities/communityParams';

export default function TaskRoute() {
  const { id, taskId = '', placeId } = useCommunityParams();
  return <TaskScreen key={taskId} communityId={id} taskId={taskId} placeId={placeId} />;
}
