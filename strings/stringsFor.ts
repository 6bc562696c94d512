import { en, layOver } from './english';
import { hiNow, loadHi, loadHiFirst } from './hindiProvider';
import type { HindiTable, Strings } from './Strings';

export type { Strings } from './Strings';

const IDLE_WAIT_MS = 2000;

let hindi = hiNow;
let complete = hiNow !== null;
let version = complete ? 1 : 0;
let merged: Strings | null = null;
let firstLoad: Promise<HindiTable | null> | null = null;
let fullLoad: Promise<void> | null = null;
const listeners = new Set<() => void>();

function apply(table: HindiTable) {
  hindi = table;
  merged = null;
  version += 1;
  for (const listener of listeners) listener();
}

/** The opening screens come first; the rest of the table waits until the page has nothing better to do. */
const idle = () =>
  new Promise<void>((resolve) => {
    if (typeof requestIdleCallback === 'undefined') resolve();
    else requestIdleCallback(() => resolve(), { timeout: IDLE_WAIT_MS });
  });

async function loadFirst() {
  firstLoad ??= loadHiFirst().catch(() => (firstLoad = null));
  const table = await firstLoad;
  if (table && !complete && !hindi) apply(table);
}

async function loadFull() {
  try {
    await idle();
    const table = await loadHi();
    complete = true;
    apply(table);
  } catch {
    fullLoad = null;
  }
}

/** Resolves once the texts of a language can be used; the rest of a Hindi table may still follow. */
export async function ensureLocale(locale?: string | null): Promise<void> {
  if (locale !== 'hi' || complete) return;
  await loadFirst();
  fullLoad ??= loadFull();
}

/** The texts of a language, for code outside screens; screens take theirs from `useStrings`. */
export function stringsFor(locale?: string | null): Strings {
  if (locale !== 'hi') return en;
  if (!complete) void ensureLocale('hi');
  if (!hindi) return en;
  return (merged ??= layOver(en, hindi) as Strings);
}

/** Calls back whenever Hindi texts have come in. */
export function subscribeLocaleTables(listener: () => void) {
  listeners.add(listener);
  return () => {
    listeners.delete(listener);
  };
}

/** Grows by one whenever Hindi texts have come in. */
export const localeTablesReady = () => version;
