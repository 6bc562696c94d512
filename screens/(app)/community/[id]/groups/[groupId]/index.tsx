/*
 * Mounts the group feed, which gets no props from this route.
 */
import { GroupFeedBody } from '@/features/chat/room/GroupFeedBody';

export default function GroupChatRoute() {
  return <GroupFeedBody />;
}
