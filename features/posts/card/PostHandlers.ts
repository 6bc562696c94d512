import type { GroupMessage } from '@/contract/groupMessage';

type OnPost = (post: GroupMessage) => void;

/** What can be done with a post. Each is told which one, so that all rows of a list share them. */
export interface PostHandlers {
  onOpen?: OnPost;
  onPressIn?: OnPost;
  onLongPress?: OnPost;
  /** A double tap on a photo or a video. Tells whether it gave a heart. */
  onDoubleTap?: (post: GroupMessage) => boolean;
  /** Opens the comments. */
  onReplies?: OnPost;
  onShare?: OnPost;
  onAuthor?: OnPost;
  onEditHeld?: OnPost;
  onReact?: (post: GroupMessage, emoji: string) => void;
  onVote?: (post: GroupMessage, option: number) => void;
  /** Leads to the post that this one answers. */
  onQuote?: (messageId: string) => void;
}
