/*
 * Turns the route's parameters into props for the post page and wraps it in its community's theme,
 * which is undefined until the community has loaded. The message id is the key, so another post
 * starts with fresh state.
 */
import { useLocalSearchParams } from 'expo-router';

import { useCommunity } from '@/core/communities/useCommunity';
import { InCommunityColour } from '@/shell/communities/InCommunityColour';

import { PostThreadView } from './PostThreadView';

interface Params extends Record<string, string | undefined> {
  id: string;
  groupId: string;
  messageId: string;
  /**
   * Only "1" asks for the editor.
   */
  edit?: string;
  comment?: string;
}

/** The page of one post. */
export function PostThread() {
  const { id, groupId, messageId, edit, comment } = useLocalSearchParams<Params>();
  const { data: community } = useCommunity(id);
  return (
    <InCommunityColour theme={community?.theme}>
      <PostThreadView
        key={messageId}
        communityId={id}
        groupId={groupId}
        messageId={messageId}
        startEditing={edit === '1'}
        focusCommentId={comment ?? null}
      />
    </InCommunityColour>
  );
}
