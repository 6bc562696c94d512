import { buildSettings } from './buildSettings';
import type { GoogleReturn } from './googleSignIn';
import { randomBytes } from './random';
import { tabStorage } from './storage/tabStorage';

/** What a sign-in leaves behind when it goes to Google's page. */
const LEFT = 'zelmora.google.left';

interface Left {
  /** Only the page that left knows this, so only it can use what comes back. */
  binding: string;
  carried?: string;
}

export class GoogleUnavailableError extends Error {
  override name = 'GoogleUnavailableError';
}

/** A browser signs in by going to Google's page and coming back. */
export const googleIdToken = async (_options?: { silent?: boolean }): Promise<string | null> => null;
export const forgetGoogleAccount = async () => tabStorage.set(LEFT, null);

const base64url = (bytes: Uint8Array) =>
  btoa(String.fromCharCode(...bytes))
    .replaceAll('+', '-')
    .replaceAll('/', '_')
    .replaceAll('=', '');

/** Leaves for Google's page. What is carried along comes back with the return. */
export async function startGoogleRedirect(carried?: string): Promise<boolean> {
  const binding = base64url(randomBytes(32));
  const hash = await crypto.subtle.digest('SHA-256', new TextEncoder().encode(binding));
  // Where a browser forbids it nobody could come back, and the button says so.
  sessionStorage.setItem(LEFT, JSON.stringify({ binding, carried } satisfies Left));
  const start = new URL('/v1/auth/google/start', buildSettings.apiUrl);
  start.searchParams.set('returnTo', window.location.href);
  start.searchParams.set('challenge', base64url(new Uint8Array(hash)));
  window.location.assign(start);
  return true;
}

/** Back in place of "Cancel", in a browser that has to load the page anew. */
const cameBack = () =>
  performance
    .getEntriesByType('navigation')
    .some((entry) => (entry as PerformanceNavigationTiming).type === 'back_forward');

/** What Google's page sent along, once. The address bar keeps nothing of it. */
export function takeGoogleReturn(): GoogleReturn | null {
  const url = new URL(window.location.href);
  const kept = tabStorage.get(LEFT);
  tabStorage.set(LEFT, null);
  const ticket = url.searchParams.get('googleTicket');
  const error = url.searchParams.get('googleError') ?? (kept && cameBack() ? 'cancelled' : null);
  if (!ticket && !error) return null;
  url.searchParams.delete('googleTicket');
  url.searchParams.delete('googleError');
  window.history.replaceState(window.history.state, '', url);
  const left = JSON.parse(kept ?? '{}') as Partial<Left>;
  return ticket ? { ticket, ...left } : { error: error!, carried: left.carried };
}
