import type { Strings } from './Strings';
import { english, hasHindi, hindiOverEnglish, loadHindi, whenHindiIsLate } from './texts';

export type { Strings } from './Strings';

let isThere = hasHindi;
let loading: Promise<void> | null = null;
const listeners = new Set<() => void>();

function tell() {
  for (const listener of listeners) listener();
}
whenHindiIsLate(tell);

function arrived() {
  isThere = true;
  tell();
}

/** Resolves once the texts of a language can be used, or could not be loaded: the next who asks tries again. */
export async function ensureLocale(locale?: string | null): Promise<void> {
  if (locale !== 'hi' || isThere) return;
  await (loading ??= loadHindi().then(arrived, () => void (loading = null)));
}

/** The texts of a language, for code outside screens; screens take theirs from `useStrings`. */
export function stringsFor(locale?: string | null): Strings {
  if (locale !== 'hi') return english;
  if (isThere) return hindiOverEnglish();
  void ensureLocale('hi');
  return english;
}

/** Calls back when the Hindi texts have come in. */
export function subscribeLocaleTables(listener: () => void) {
  listeners.add(listener);
  return () => {
    listeners.delete(listener);
  };
}
