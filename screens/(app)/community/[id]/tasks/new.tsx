/*
 * Creates or edits a task. The 'new' key separates a blank form from one editing a task.
 */
import { NewTask } from '@/features/tasks/form/NewTask';
import { useCommunityParams } from '@/shell/communities/communityParams';

export default function NewTaskScreen() {
  const { id, edit, kind, accepts, as } = useCommunityParams();
  return <NewTask key={edit ?? 'new'} communityId={id} edit={edit} kind={kind} accepts={accepts} as={as} />;
}
