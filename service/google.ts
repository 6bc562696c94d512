import { refuse } from './frame/Refusal';
import { hasExpired, makeToken, readToken } from './frame/tokens';

export interface GoogleAccount {
  email: string;
  name: string;
}

/** There is no Google here: tests get proofs from this service itself, which knows its own signature. */
export const googleProof = ({ email, name }: GoogleAccount) =>
  makeToken({ use: 'google', email, name }, 3600);

export function googleAccount(proof: unknown): GoogleAccount {
  const claims = readToken(proof);
  if (claims?.use !== 'google' || hasExpired(claims))
    return refuse(401, 'google.invalid_token', 'Google did not confirm this account');
  return { email: String(claims.email), name: String(claims.name) };
}
