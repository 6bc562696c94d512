import { createHash } from 'node:crypto';
import { refuse } from '../frame/Refusal';
import { hasExpired, makeToken, readToken } from '../frame/tokens';

export interface GoogleAccount {
  email: string;
  name: string;
}

/** There is no Google here: tests get proofs from this service itself, which knows its own signature. */
export const googleProof = ({ email, name }: GoogleAccount, challenge?: string) =>
  makeToken({ use: 'google', email, name, challenge }, 3600);

const hashOf = (binding: unknown) => createHash('sha256').update(String(binding)).digest('base64url');

/** A ticket is good only for the browser that asked for it, which alone knows what the challenge was made of. */
export function googleAccount(proof: unknown, binding?: string): GoogleAccount {
  const claims = readToken(proof);
  const isForeign = claims?.challenge !== undefined && claims.challenge !== hashOf(binding);
  if (claims?.use !== 'google' || hasExpired(claims) || isForeign)
    return refuse(401, 'google.invalid_token', 'Google did not confirm this account');
  return { email: String(claims.email), name: String(claims.name) };
}
