import { PostThread } from '@/features/posts/thread/PostThread';

export default function PostRoute() {
  return <PostThread />;
}
