import { useConnection } from '@/core/realtime/connection';

import { payloadOf } from './pushDataOf';

const POST = /\/(groups\/[^/?#]+)\/messages\/[^/?#]+$/;
const DIRECT_CHAT = /^\/community\/[^/]+\/(dm|inbox\/[^/]+)$/;

/** Whether a notification tells of words that appear by themselves in the chat that is open. */
export function isInOpenChat(data: unknown, path: string) {
  const link = payloadOf(data)?.link;
  if (typeof link !== 'string' || !useConnection.getState().connected) return false;
  const group = POST.exec(link)?.[1];
  return group ? path.endsWith(`/${group}`) : path === link && DIRECT_CHAT.test(link);
}
