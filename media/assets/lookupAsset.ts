/*
 * Turns single asset lookups into batched requests and keeps their promises for a while. A lookup
 * first tries the kept answers, then joins an entry already waiting, and otherwise opens one; the
 * first entry starts a timer that sends the whole batch. Both maps are shared by the module, and a
 * change of account empties the kept one.
 */
import type { Asset } from '@/contract/asset';
import { api } from '@/core/api/api';
import { toApiError } from '@/core/api/toApiError';
import { noteThumbhash } from '@/core/images/thumbhashes';
import { useAuth } from '@/core/session/useAuth';

export const ASSET_KEPT_MS = 240_000;
const WINDOW_MS = 25;
const MOST_IDS = 100;
/**
 * From this size on, a new lookup first sweeps out expired entries. It is no upper limit: fresh
 * ones stay.
 */
const SWEEP_FROM = 300;

interface Kept {
  /** When it was asked for. */
  at: number;
  /**
   * Kept as a promise, so callers who come while the request is under way share it too.
   */
  answer: Promise<Asset>;
}

interface Waiting {
  answer: Promise<Asset>;
  succeed: (asset: Asset) => void;
  fail: (error: unknown) => void;
}

const kept = new Map<string, Kept>();
/** The account that the kept answers were given to. */
let owner = '';
let waiting = new Map<string, Waiting>();

export const keptCount = () => kept.size;

export function sweepExpired(now: number): number {
  for (const [id, { at }] of kept) if (now - at >= ASSET_KEPT_MS) kept.delete(id);
  return kept.size;
}

/** Callers of the same moment share one request, and for some minutes one answer. */
export function lookupAsset(assetId: string): Promise<Asset> {
  const account = useAuth.getState().session?.account.id ?? '';
  if (account !== owner) {
    kept.clear();
    owner = account;
  }
  const now = Date.now();
  const known = kept.get(assetId);
  if (known && now - known.at < ASSET_KEPT_MS) return known.answer;
  if (kept.size >= SWEEP_FROM) sweepExpired(now);
  const { answer } = waiting.get(assetId) ?? wait(assetId);
  kept.set(assetId, { at: now, answer });
  return answer;
}

function wait(assetId: string): Waiting {
  if (!waiting.size) setTimeout(flush, WINDOW_MS);
  let settle!: Omit<Waiting, 'answer'>;
  const answer = new Promise<Asset>((succeed, fail) => {
    // A promise runs this function at once, so settle is filled before the entry below spreads it.
    settle = { succeed, fail };
  });
  const entry = { answer, ...settle };
  waiting.set(assetId, entry);
  return entry;
}

async function flush() {
  const asked = [...waiting];
  // Swapped before the first await: ids that arrive during the requests start a new batch with its
  // own timer.
  waiting = new Map();
  for (let from = 0; from < asked.length; from += MOST_IDS) await ask(asked.slice(from, from + MOST_IDS));
}

async function ask(asked: [id: string, entry: Waiting][]) {
  const { data, error, response } = await api.POST('/v1/uploads/assets/lookup', {
    body: { ids: asked.map(([id]) => id) },
  });
  const found = new Map(data?.assets.map((asset) => [asset.id, asset]));
  for (const [id, { answer, succeed, fail }] of asked) {
    const asset = found.get(id);
    if (asset) {
      noteThumbhash(id, asset.thumbhash);
      succeed(asset);
    } else {
      // The next one to ask reaches the platform again.
      if (kept.get(id)?.answer === answer) kept.delete(id);
      // An answer that lacks this id means not found for this caller alone; without any data,
      // everyone in the batch gets the request's error.
      fail(data ? notFound() : toApiError(response.status, error));
    }
  }
}

const notFound = () => toApiError(404, { code: 'asset.not_found', message: 'File not found' });
