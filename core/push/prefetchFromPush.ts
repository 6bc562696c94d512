import type { GroupMessage } from '@/contract/groupMessage';
import { scratchClient, textOf } from '@/core/background/cacheUpdates';
import type { TaskDeps } from '@/core/background/TaskDeps';
import { openSaved } from '@/core/cache/persistedCache';

import { applyPushPost } from './applyPushPost';
import { postForAccount } from './messageFromPush';
import type { PushPayload } from './PushPayload';

export type PushPrefetchOutcome =
  | 'no-post'
  | 'signed-out'
  | 'other-account'
  | 'no-cache'
  | 'live'
  | 'unchanged'
  | 'written'
  | 'cache-moved';

const ATTEMPTS = 2;

function applyLive({ live }: TaskDeps, post: GroupMessage) {
  const client = live();
  if (!client) return null;
  return applyPushPost(client, post) ? 'live' : 'unchanged';
}

/** One try at the saved cache; nothing when someone else wrote it meanwhile. */
async function writeToCache(deps: TaskDeps, post: GroupMessage, accountId: string) {
  const saved = await deps.readCache();
  const opened = openSaved(saved, accountId, deps.now());
  if (typeof opened === 'string') return opened;
  const client = scratchClient(opened.state);
  if (!applyPushPost(client, post)) return 'unchanged';
  if ((await deps.readSession())?.account?.id !== accountId) return 'signed-out';
  const live = applyLive(deps, post);
  if (live) return live;
  if ((await deps.readCache()) !== saved) return null;
  await deps.writeCache(textOf(client, accountId, opened.timestamp));
  return 'written';
}

async function write(deps: TaskDeps, payload: PushPayload | null): Promise<PushPrefetchOutcome> {
  if (!payload) return 'no-post';
  const session = await deps.readSession();
  const accountId = session?.accessToken ? session.account?.id : null;
  if (!accountId) return 'signed-out';
  const post = postForAccount(payload, accountId);
  if (!post) return typeof payload.to === 'string' && payload.to !== accountId ? 'other-account' : 'no-post';
  const live = applyLive(deps, post);
  if (live) return live;
  for (let attempt = 0; attempt < ATTEMPTS; attempt++) {
    const outcome = await writeToCache(deps, post, accountId);
    if (outcome) return outcome;
  }
  return 'cache-moved';
}

let last: Promise<unknown> = Promise.resolve();

/** Puts a pushed post into the server data before the app is opened. Pushes are written one after the other. */
export function prefetchFromPush(deps: TaskDeps, payload: PushPayload | null) {
  const turn = last.then(() => write(deps, payload));
  last = turn.catch(() => undefined);
  return turn;
}
