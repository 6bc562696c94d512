import type { ReactNode } from 'react';

import type { GroupMessage } from '@/contract/groupMessage';

type OnPost = (post: GroupMessage) => void;

/** What all rows of a chat share. It changes rarely: every visible row is drawn anew with it. */
export interface RowContext {
  communityId: string;
  groupId: string;
  /** People talk here; otherwise it is a channel. */
  chat: boolean;
  hiddenIdentities: boolean;
  /** Writes an answer to the post. */
  onReply?: OnPost;
  /** Opens the comments. */
  onReplies?: OnPost;
  /** Shows a post that I reported. */
  onShow: OnPost;
  onSave?: OnPost;
  onShare?: OnPost;
  onOpen?: OnPost;
  onPressIn?: OnPost;
  /** A double tap on a photo or a video. */
  onDoubleTap?: OnPost;
  onReact?: (post: GroupMessage, emoji: string) => void;
  /** Opens the menu. */
  onLongPress?: OnPost;
  onAuthor?: OnPost;
  onVote?: (post: GroupMessage, option: number) => void;
  onEditHeld?: OnPost;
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
