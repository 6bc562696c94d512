import type { Centrifuge } from 'centrifuge';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { bootMark } from '@/core/boot/bootMark';
import { afterFirstPaint } from '@/core/boot/firstPaint';
import type { AppStateName } from '@/device/appState';
import { setConnected } from './connection';

const BACKGROUND_MS = 60_000;
const RECONNECT_DELAYS = { minReconnectDelay: 2000, maxReconnectDelay: 60_000 };

interface Attempt {
  accountId: string;
  client: Promise<Centrifuge>;
}

/** One socket for the whole app, whoever is signed in. */
let current: { accountId: string; client: Centrifuge } | undefined;
let pending: Attempt | undefined;
let paused = false;
let pauseTimer: ReturnType<typeof setTimeout> | undefined;

const connectionToken = () => answerOf(api.GET('/v1/realtime/token'));

async function connect(accountId: string, isWanted: () => boolean) {
  await afterFirstPaint();
  const [{ url, token }, { Centrifuge: Client }] = await Promise.all([
    connectionToken(),
    import('centrifuge'),
  ]);
  if (!isWanted()) throw new Error('realtime: superseded');
  current?.client.disconnect();
  bootMark('realtime-connect');
  const client = new Client(url, {
    ...RECONNECT_DELAYS,
    token,
    getToken: async () => (await connectionToken()).token,
  });
  const isCurrent = () => current?.client === client;
  client.on('connected', () => isCurrent() && setConnected(true));
  client.on('connecting', () => isCurrent() && setConnected(false));
  client.on('disconnected', () => isCurrent() && setConnected(false));
  current = { accountId, client };
  if (!paused) client.connect();
  return client;
}

/** The client of this account: connected, connecting, or held back while the app is in the background. */
export function getClient(accountId: string): Promise<Centrifuge> {
  if (current?.accountId === accountId) return Promise.resolve(current.client);
  if (pending?.accountId === accountId) return pending.client;
  const attempt: Attempt = { accountId, client: connect(accountId, () => pending === attempt) };
  pending = attempt;
  const forget = () => {
    if (pending === attempt) pending = undefined;
  };
  attempt.client.then(forget, forget);
  return attempt.client;
}

/** After a minute in the background the socket closes; it opens again on return, subscriptions and all. */
export function noteAppState(state: AppStateName) {
  if (state === 'active') {
    clearTimeout(pauseTimer);
    pauseTimer = undefined;
    if (!paused) return;
    paused = false;
    current?.client.connect();
  } else if (state === 'background' && !pauseTimer && !paused) {
    pauseTimer = setTimeout(() => {
      pauseTimer = undefined;
      paused = true;
      current?.client.disconnect();
    }, BACKGROUND_MS);
  }
}

export function dropClient() {
  pending = undefined;
  const { client } = current ?? {};
  current = undefined;
  client?.disconnect();
  client?.removeAllListeners();
  setConnected(false);
}
