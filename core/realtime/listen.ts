import type { Centrifuge } from 'centrifuge';
import type { RealtimeChannel, RealtimeEvent } from '@/contract/realtimeEvent';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { shouldRetry } from '@/core/cache/retry';
import { asNews } from '@/core/cache/tellTogether';
import { resetFocusGate } from './focusGate';
import { reconnects } from './liveLists';
import { dropClient, getClient } from './realtimeClient';

export type Handler = (event: RealtimeEvent) => void;

/** However many screens listen to a channel, it is subscribed once. */
interface SharedChannel {
  accountId: string;
  listeners: Set<Handler>;
  /** "failed": no connection could be made when it was first wanted, or the platform refused it. */
  state: 'waiting' | 'subscribed' | 'failed';
  stop: () => void;
}

const shared = new Map<RealtimeChannel, SharedChannel>();

const joins = new Map<RealtimeChannel, Set<() => void>>();

/** Tells each time that a channel begins to be heard, until the function it answers with is called. */
export function whenJoined(channel: RealtimeChannel, tell: () => void) {
  const told = joins.get(channel) ?? new Set();
  joins.set(channel, told.add(tell));
  return () => {
    if (told.delete(tell) && !told.size) joins.delete(channel);
  };
}

async function subscriptionToken(channel: RealtimeChannel) {
  try {
    return (await answerOf(api.POST('/v1/realtime/subscribe', { body: { channel } }))).token;
  } catch (error) {
    if (shouldRetry(0, error)) throw error;
    const { UnauthorizedError } = await import('centrifuge');
    throw new UnauthorizedError('refused');
  }
}

function subscribe(client: Centrifuge, channel: RealtimeChannel, entry: SharedChannel) {
  const subscription =
    client.getSubscription(channel) ??
    client.newSubscription(channel, { getToken: () => subscriptionToken(channel) });
  subscription.on('publication', ({ data }) => {
    asNews(() => {
      for (const listener of entry.listeners) listener(data as RealtimeEvent);
    });
  });
  subscription.on('subscribed', () => joins.get(channel)?.forEach((tell) => tell()));
  entry.stop = () => {
    subscription.removeAllListeners();
    subscription.unsubscribe();
    client.removeSubscription(subscription);
  };
  // The platform refuses the channel: there is no use in asking at once.
  subscription.on('unsubscribed', () => {
    entry.stop();
    entry.state = 'failed';
  });
  subscription.subscribe();
  entry.state = 'subscribed';
}

/** Channels whose own attempt failed would stay silent for the whole run: the next connection serves them too. */
function subscribeFailed(client: Centrifuge, accountId: string) {
  for (const [channel, entry] of shared) {
    if (entry.state === 'failed' && entry.accountId === accountId) subscribe(client, channel, entry);
  }
}

const FIRST_RETRY_MS = 5000;
const LONGEST_RETRY_MS = 60_000;
let retry: ReturnType<typeof setTimeout> | undefined;

/** A platform that was busy at the start is asked again: nobody may open another channel for a long time. */
function retryLater(accountId: string, ms = FIRST_RETRY_MS) {
  clearTimeout(retry);
  reconnects.beLate();
  const again = () =>
    listenAgain(accountId).catch(() => retryLater(accountId, Math.min(ms * 2, LONGEST_RETRY_MS)));
  retry = setTimeout(() => void again(), ms);
}

/** The first connection may have been tried without network. */
export async function listenAgain(accountId: string) {
  const isWaiting = (entry: SharedChannel) => entry.state === 'failed' && entry.accountId === accountId;
  if (![...shared.values()].some(isWaiting)) return;
  subscribeFailed(await getClient(accountId), accountId);
}

/** Ends one listener, also one whose channel still waits for the connection: nothing is subscribed then. */
export function unlisten(channel: RealtimeChannel, handler: Handler) {
  const entry = shared.get(channel);
  if (!entry?.listeners.delete(handler) || entry.listeners.size) return;
  shared.delete(channel);
  entry.stop();
}

/** Hands every publication of the channel to the handler, until the function it answers with is called. */
export async function listen(accountId: string, channel: RealtimeChannel, handler: Handler) {
  const stop = () => unlisten(channel, handler);
  const known = shared.get(channel);
  if (known) {
    known.listeners.add(handler);
    return stop;
  }
  const entry: SharedChannel = {
    accountId,
    listeners: new Set([handler]),
    state: 'waiting',
    stop: () => undefined,
  };
  shared.set(channel, entry);
  try {
    const client = await getClient(accountId);
    subscribeFailed(client, accountId);
    if (shared.get(channel) !== entry) return () => undefined;
    subscribe(client, channel, entry);
  } catch {
    entry.state = 'failed';
    if (shared.get(channel) === entry) retryLater(accountId);
  }
  return stop;
}

/** Ends every subscription and the connection itself. */
export function disconnectRealtime() {
  clearTimeout(retry);
  reconnects.reset();
  for (const { stop } of shared.values()) stop();
  shared.clear();
  dropClient();
  resetFocusGate();
}

export const realtimeInternals = { getClient, listen, sharedCount: () => shared.size };
