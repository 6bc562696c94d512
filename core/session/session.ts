import type { Account, Tokens } from '@/contract/account';

export interface AuthSession extends Tokens {
  /** When the access token stops working, by this device's clock; missing when the token does not say. */
  expiresAt?: number;
  /** When the person signed in on this device, by its clock. */
  signedInAt?: number;
  account: Account;
}

export type AuthStatus = 'loading' | 'signedIn' | 'signedOut';

/** The stored session: background work reads it directly, only the session store writes it. */
export const SESSION_KEY = 'zelmora.session';
