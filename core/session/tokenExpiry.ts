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
 * When a token stops working, by this device's clock. Phones run minutes off, so the token's lifetime is counted from
 * when it was asked for: its answer may wait for hours in an app that sleeps.
 */
export function localExpiry(accessToken: string, askedAt = Date.now()): number | undefined {
  const { iat, exp } = payloadOf(accessToken) ?? {};
  if (typeof iat !== 'number' || typeof exp !== 'number' || exp <= iat) return undefined;
  return askedAt + (exp - iat) * 1000;
}

/** When its token was made: by the platform's clock, and by this device's. */
export function madeAt({ accessToken, expiresAt }: AuthSession): [platformMs: number, phoneMs: number] {
  const { iat, exp } = payloadOf(accessToken) ?? {};
  if (typeof iat !== 'number' || typeof exp !== 'number' || expiresAt === undefined) return [0, 0];
  return [iat * 1000, expiresAt - (exp - iat) * 1000];
}

export const expiresSoon = (session: AuthSession | null, marginMs = 60_000) =>
  session?.expiresAt !== undefined && session.expiresAt - Date.now() < marginMs;
