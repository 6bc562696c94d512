import type { GroupMessage } from '@/contract/groupMessage';

/** The first line of a pinned post; empty when it brings pictures alone. */
export const pinLine = ({ body, poll }: Pick<GroupMessage, 'body' | 'poll'>) =>
  (body ?? poll?.question ?? '').split('\n', 1)[0]!.trim();

export const pinMedia = ({ attachments }: Pick<GroupMessage, 'attachments'>) =>
  attachments.find(({ kind }) => kind === 'image' || kind === 'video');
