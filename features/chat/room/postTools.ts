import type { ComponentType } from 'react';

import type { GroupMessage } from '@/contract/groupMessage';

export interface PostMenuProps {
  communityId: string;
  groupId: string;
  /** Whose menu is open. */
  message: GroupMessage | null;
  onClose: () => void;
  onReply?: (message: GroupMessage) => void;
  onEdit?: (message: GroupMessage) => void;
  /** The chat hides the post and offers the way back itself. */
  onReported?: (message: GroupMessage, childSafety: boolean, reportId: string) => void;
}

export interface CommentsOf {
  communityId: string;
  groupId: string;
  groupName?: string;
  post: GroupMessage;
}

interface PostTools {
  PostMenu: ComponentType<PostMenuProps> | null;
  openComments: ((target: CommentsOf) => void) | null;
  /** Lists who has read up to a post. */
  openSeen: ((target: CommentsOf) => void) | null;
}

/** What chats let people do with a post beyond reacting to it. Filled by the app's layout. */
export const postTools: PostTools = { PostMenu: null, openComments: null, openSeen: null };
