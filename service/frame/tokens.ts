import { createHmac, randomBytes, timingSafeEqual } from 'node:crypto';

/** With a key from the settings, sessions outlive a restart of the service. */
const KEY = process.env.ZELMORA_SERVICE_KEY || randomBytes(32).toString('hex');

const sign = (text: string) => createHmac('sha256', KEY).update(text).digest();

const encode = (value: object) => Buffer.from(JSON.stringify(value)).toString('base64url');

export type Claims = Record<string, unknown> & { iat: number; exp: number };

export function makeToken(claims: Record<string, unknown>, seconds: number): string {
  const iat = Math.floor(Date.now() / 1000);
  const text = `${encode({ alg: 'HS256', typ: 'JWT' })}.${encode({ ...claims, iat, exp: iat + seconds })}`;
  return `${text}.${sign(text).toString('base64url')}`;
}

/** The claims of a token that this service signed, whether it has expired or not; null for any other text. */
export function readToken(token: unknown): Claims | null {
  if (typeof token !== 'string') return null;
  const [head, claims, signature] = token.split('.');
  if (!head || !claims || !signature) return null;
  const given = Buffer.from(signature, 'base64url');
  const expected = sign(`${head}.${claims}`);
  if (given.length !== expected.length || !timingSafeEqual(given, expected)) return null;
  return JSON.parse(Buffer.from(claims, 'base64url').toString());
}

export const hasExpired = (claims: Claims) => claims.exp * 1000 <= Date.now();
