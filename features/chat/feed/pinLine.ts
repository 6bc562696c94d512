import type { GroupMessage } from '@/contract/groupMessage';
import { postLine } from '@/core/posts/postLine';

/** The first line of a pinned post; empty when it brings pictures alone. */
export const pinLine = (post: GroupMessage) => postLine(post).split('\n', 1)[0]!.trim();

export const pinMedia = ({ attachments }: Pick<GroupMessage, 'attachments'>) =>
  attachments.find(({ kind }) => kind === 'image' || kind === 'video');
