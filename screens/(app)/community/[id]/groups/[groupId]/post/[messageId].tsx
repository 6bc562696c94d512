/*
 * Mounts the post thread; the message id is not passed down.
 */
import { PostThread } from '@/features/chat/thread/PostThread';

export default function PostRoute() {
  return <PostThread />;
}
