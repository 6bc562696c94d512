import type { GroupMessage } from '@/contract/groupMessage';

const LINK = /https?:\/\/\S+/i;

export const streamPayload = (title: string, url: string) => ({ type: 'stream', title: title.trim(), url });

/** Reads a post as a stream alert: by its payload, else by the first link in its words. */
export function streamOf({ payload, body }: Pick<GroupMessage, 'payload' | 'body'>) {
  const words = body ?? '';
  if (payload?.type === 'stream' && typeof payload.url === 'string' && payload.url)
    return { title: typeof payload.title === 'string' ? payload.title : words.trim(), url: payload.url };
  const url = LINK.exec(words)?.[0];
  return url ? { title: words.split('\n', 1).join('').replace(LINK, '').trim(), url } : null;
}
