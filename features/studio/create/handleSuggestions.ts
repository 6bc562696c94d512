import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';

const LONGEST = 30;
const ENOUGH = 2;

export async function isHandleFree(handle: string) {
  const path = '/v1/communities/handle/{handle}/availability';
  return (await answerOf(api.GET(path, { params: { path: { handle } } }))).available;
}

/** Up to two free addresses like the one that is taken, asked for one after the other. */
export async function handleSuggestions(base: string, isFree = isHandleFree) {
  const free: string[] = [];
  for (const handle of [`${base}2`, `the${base}`, `${base}hq`, `${base}club`]) {
    if (free.length === ENOUGH) break;
    if (handle.length > LONGEST) continue;
    // oxlint-disable-next-line no-await-in-loop -- most are free: the later ones are rarely asked for
    if (await isFree(handle).catch(() => false)) free.push(handle);
  }
  return free;
}
