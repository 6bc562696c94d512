/*
 * Keeps a bounded map from asset id to preview, fed by single notes and whole answers, and saves
 * it as a list of pairs. The order of the map is its age, and loading rebuilds it through the same
 * `note` step, so the limit and the order hold there too.
 */
import { dropSteps } from '@/core/cache/dropAccount';
import { storage } from '@/device/storage/storage';

const STORE_KEY = 'zelmora.thumbhashes.v1';
const SAVE_AFTER_MS = 4000;
const MAX_KEPT = 3000;
const ASSET = /\/v1\/(?:public|uploads)\/assets\/([\da-f]{8}-[\da-f]{4}-[\da-f]{4}-[\da-f]{4}-[\da-f]{12})/i;

/** A blurred preview for each uploaded picture, the oldest first. */
const kept = new Map<string, string>();

let saving: ReturnType<typeof setTimeout> | undefined;
let loading: Promise<void> | undefined;

function note(assetId: string, thumbhash: string) {
  const id = assetId.toLowerCase();
  // A repeated preview neither moves its entry nor causes a write.
  if (kept.get(id) === thumbhash) return false;
  // Setting an existing key would leave it at its old place in the map, so it is removed first.
  kept.delete(id);
  kept.set(id, thumbhash);
  for (const oldest of kept.keys()) {
    if (kept.size <= MAX_KEPT) break;
    kept.delete(oldest);
  }
  return true;
}

function saveSoon() {
  // The first note starts the timer and later ones join it, so steady notes cannot postpone the
  // write for ever.
  saving ??= setTimeout(() => {
    saving = undefined;
    storage.set(STORE_KEY, JSON.stringify([...kept])).catch(() => undefined);
  }, SAVE_AFTER_MS);
}

export function noteThumbhash(assetId: string, thumbhash?: string | null) {
  if (thumbhash && note(assetId, thumbhash)) saveSoon();
}

/** Notes the previews that an answer of the platform brings along. */
export function noteThumbhashes(answer: unknown) {
  const { thumbhashes } = (answer ?? {}) as { thumbhashes?: Record<string, unknown> | null };
  if (typeof thumbhashes !== 'object' || thumbhashes === null) return;
  for (const [id, thumbhash] of Object.entries(thumbhashes)) {
    if (typeof thumbhash === 'string') noteThumbhash(id, thumbhash);
  }
}

async function load() {
  try {
    const stored: unknown = JSON.parse((await storage.get(STORE_KEY)) ?? 'null');
    if (!Array.isArray(stored)) return;
    // Stored pairs go first: what was noted since the start then overrides them and counts as
    // newer.
    const pairs = [...stored.filter(Array.isArray), ...kept];
    kept.clear();
    for (const [id, thumbhash] of pairs) {
      // Calls `note` directly, so that loading schedules no write.
      if (typeof id === 'string' && typeof thumbhash === 'string') note(id, thumbhash);
    }
  } catch {
    // What was noted since the start stays.
  }
}

/**
 * The promise is kept for good, so the storage is read once, even after clearing.
 */
export const loadThumbhashes = () => (loading ??= load());

export const thumbhashForId = (assetId: string) => kept.get(assetId.toLowerCase());

export function thumbhashForUrl(url?: string | null) {
  const id = url && kept.size > 0 && ASSET.exec(url)?.[1];
  return id ? thumbhashForId(id) : undefined;
}

export const keptThumbhashes = () => kept.size;

export async function clearThumbhashes() {
  kept.clear();
  clearTimeout(saving);
  saving = undefined;
  await storage.remove(STORE_KEY).catch(() => undefined);
}

dropSteps.thumbhashes = clearThumbhashes;
