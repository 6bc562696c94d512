/*
 * Opens the post idea page for the same community and week the link names.
 */
import { PostIdea } from '@/features/growth/community/summary/PostIdea';
import { useCommunityParams } from '@/shell/communities/communityParams';

export default function PostIdeaRoute() {
  const { id, week } = useCommunityParams();
  return <PostIdea communityId={id} week={week} />;
}
