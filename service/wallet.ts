/*
 * Keeps a credit balance for a person and takes the cost of what they buy off it.
 */
import { refuse } from './frame/Refusal';
import { keptFor } from './frame/keptFor';
import type { Person } from './world/Person';

/** A person's credits: what paid questions and consults cost. */
export const walletOf = keptFor((_person: Person) => ({ credits: 140 }));

export function spendCredits(person: Person, credits: number) {
  const wallet = walletOf(person);
  // A balance equal to the cost passes: 140 minus 140 leaves 0.
  if (wallet.credits < credits)
    refuse(402, 'credits.low', 'You do not have enough credits', {
      credits: wallet.credits,
      needed: credits,
    });
  wallet.credits -= credits;
}
