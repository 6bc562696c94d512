import type { Account } from '@/contract/account';
import type { AnswerOf } from '../frame/AnswerOf';

/** Someone with an account. */
export interface Person extends Account {
  password: string | null;
  createdAt: string;
  /** The name in links to a creator's pages. */
  handle: string | null;
  /** Carries the verified tick. */
  verified: boolean;
}

/** Where somebody lives is for others only once they say so. */
export const shownCityOf = ({ profileCity, cityPublic }: Person) => (cityPublic ? profileCity : null);

/** What an account says of itself; the password stays here. */
export function accountOf(person: Person): AnswerOf<Person, Account> {
  const { password, createdAt: _createdAt, handle: _handle, verified: _verified, ...account } = person;
  return { ...account, hasPassword: password !== null };
}
