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

/** When its token came: by the platform's clock, and by this device's. */
export function cameAt({ accessToken, expiresAt }: AuthSession): [platformMs: number, phoneMs: number] {
  const { iat, exp } = payloadOf(accessToken) ?? {};
  if (typeof iat !== 'number' || typeof exp !== 'number' || expiresAt === undefined) return [0, 0];
  return [iat * 1000, expiresAt - (exp - iat) * 1000];
}

export const expiresSoon = (session: AuthSession | null, marginMs = 60_000) =>
  session?.expiresAt !== undefined && session.expiresAt - Date.now() < marginMs;
