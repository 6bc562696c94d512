import { loadIap } from '@/device/pay/playBilling';
import type { PlayClient, PlayConnectionMode } from '@/device/pay/PlayClient';

const STOREFRONT_KEPT_MS = 600_000;
const STOREFRONT_LIMIT_MS = 3000;

let active: { mode: PlayConnectionMode; connected: Promise<boolean> } | null = null;
let holders = 0;
let storefront: { country: string; readAt: number } | null = null;

/** Play allows one connection: callers of the same mode share it, another mode takes its place. */
export async function connect(client: PlayClient, mode: PlayConnectionMode) {
  if (active?.mode === mode) return active.connected;
  const before = active?.connected.then(() => client.end()).catch(() => undefined);
  const attempt = {
    mode,
    connected: Promise.resolve(before)
      .then(() => client.start(mode))
      .catch(() => false),
  };
  active = attempt;
  const connected = await attempt.connected;
  if (!connected && active === attempt) active = null;
  return connected;
}

/** For what any connection can answer: somebody may be buying through the one that there is. */
export const join = (client: PlayClient, otherwise: PlayConnectionMode) =>
  connect(client, active?.mode ?? otherwise);

export function hold() {
  holders += 1;
}

export function release(client: PlayClient) {
  holders = Math.max(0, holders - 1);
  if (holders > 0 || !active) return;
  active = null;
  client.end().catch(() => undefined);
}

/** What Play answers in time, else `otherwise`. */
export function within<Answer>(ms: number, work: Promise<Answer>, otherwise: Answer) {
  return new Promise<Answer>((done) => {
    const timer = setTimeout(() => done(otherwise), ms);
    void work.then(done, () => done(otherwise)).finally(() => clearTimeout(timer));
  });
}

/** The buyer's country at Play, as two capitals. Every billing question waits for it, so it is never slow. */
export async function playStorefront() {
  if (storefront && Date.now() - storefront.readAt < STOREFRONT_KEPT_MS) return storefront.country;
  const client = await loadIap();
  if (!client) return null;
  hold();
  const read = join(client, 'user-choice').then(async (connected) =>
    connected ? (await client.storefront()).trim() : '',
  );
  const told = await within(STOREFRONT_LIMIT_MS, read, '');
  release(client);
  if (!/^[a-z]{2}$/i.test(told)) return null;
  storefront = { country: told.toUpperCase(), readAt: Date.now() };
  return storefront.country;
}
