/*
 * Shows the task list for the community in the route.
 */
import { TasksScreen } from '@/features/tasks/list/TasksScreen';
import { useCommunityParams } from '@/shell/communities/communityParams';

export default function Tasks() {
  return <TasksScreen communityId={useCommunityParams().id} />;
}
