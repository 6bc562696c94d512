import type { GroupMessage } from '@/contract/groupMessage';

/**
 * What a post says where there is no room for its card: its text, else its question, else its title. A recipe without
 * words is no "Photos and videos".
 */
export const postLine = ({ body, poll, payload }: Pick<GroupMessage, 'body' | 'poll' | 'payload'>) =>
  body?.trim() || poll?.question.trim() || (typeof payload?.title === 'string' ? payload.title.trim() : '');
