/*
 * Mounts the topics page under the group's path, without props.
 */
import { TopicsRoute } from '@/features/chat/topics/Topics';

export default function GroupTopicsRoute() {
  return <TopicsRoute />;
}
