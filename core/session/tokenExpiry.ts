import type { AuthSession } from './session';

function payloadOf(token: string): { iat?: unknown; exp?: unknown } | undefined {
  try {
    const payload = token.split('.')[1];
    return payload ? JSON.parse(atob(payload.replaceAll('-', '+').replaceAll('_', '/'))) : undefined;
  } catch {
    return undefined;
  }
}

/**
 * When a token received now stops working, by this device's clock. Phones run minutes off, so the token's
 * lifetime is counted from its arrival.
 */
export function localExpiry(accessToken: string, now = Date.now()): number | undefined {
  const { iat, exp } = payloadOf(accessToken) ?? {};
  if (typeof iat !== 'number' || typeof exp !== 'number' || exp <= iat) return undefined;
  return now + (exp - iat) * 1000;
}

/** By how much the platform's clock was ahead of this device's when its token came. */
export function clocksApart({ accessToken, expiresAt }: AuthSession): number {
  const { exp } = payloadOf(accessToken) ?? {};
  return typeof exp === 'number' && expiresAt !== undefined ? exp * 1000 - expiresAt : 0;
}

export const expiresSoon = (session: AuthSession | null, marginMs = 60_000) =>
  session?.expiresAt !== undefined && session.expiresAt - Date.now() < marginMs;
