/*
 * Mounts the new poll page, leaving it to find its group.
 */
import { NewPoll } from '@/features/chat/poll/NewPoll';

export default function NewPollRoute() {
  return <NewPoll />;
}
