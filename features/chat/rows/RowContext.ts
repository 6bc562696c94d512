import type { ReactNode } from 'react';

import type { GroupMessage } from '@/contract/groupMessage';
import type { PostHandlers } from '@/features/posts/card/PostHandlers';

type OnPost = (post: GroupMessage) => void;

/** What all rows of a chat share. It changes rarely: every visible row is drawn anew with it. */
export interface RowContext {
  communityId: string;
  groupId: string;
  /** People talk here; otherwise it is a channel. */
  chat: boolean;
  /** I may answer the posts of others with a fix. */
  clinic: boolean;
  hiddenIdentities: boolean;
  /** Writes an answer to the post. */
  onReply?: OnPost;
  /** Shows a post that I reported. */
  onShow: OnPost;
  /** Handed on to each post as they are. */
  on: PostHandlers;
  /** Posts that wait for their time, under the newest row. */
  scheduledBlock: ReactNode;
  /** The next quiz and the open tasks of the group. */
  groupTasks: ReactNode;
  /** A group where members share photos, and a text that names it. */
  motifGroup: { name: string } | null;
  motifNote: string | null;
  motifMini: ReactNode;
  inkStrong: string;
  meta: string;
}
