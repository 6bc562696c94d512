import type { CreditEntry } from '@/contract/purchases';
import { nextId } from '../frame/ids';
import { keptFor } from '../frame/keptFor';
import { refuse } from '../frame/Refusal';
import { demoCredits } from '../purchases/demoCredits';
import type { Person } from '../world/Person';

type Reason = Omit<CreditEntry, 'id' | 'credits' | 'createdAt'>;

/** A credit is a rupee; part of one costs a whole one. */
export const creditsFor = (paise: number) => Math.ceil(paise / 100);

/** What a refund gives back of credits, so that parts add up to what was spent. */
export const creditsBack = ({ refundedPaise }: { refundedPaise: number }, paise: number) =>
  creditsFor(refundedPaise) - creditsFor(refundedPaise - paise);

/** A person's credits, which paid questions and consults cost. The history has the newest entry first. */
export const walletOf = keptFor((person: Person) => {
  const history = demoCredits(person);
  return { credits: history.reduce((sum, { credits }) => sum + credits, 0), history };
});

/** The only way to change a balance: below zero takes. */
export function moveCredits(person: Person, credits: number, reason: Reason) {
  const wallet = walletOf(person);
  if (credits === 0) return;
  wallet.credits += credits;
  wallet.history.unshift({ id: nextId(), credits, createdAt: new Date().toISOString(), ...reason });
}

export function spendCredits(person: Person, credits: number, reason: Partial<Reason> = {}) {
  const wallet = walletOf(person);
  if (wallet.credits < credits)
    refuse(402, 'credits.low', 'You do not have enough credits', {
      credits: wallet.credits,
      needed: credits,
    });
  moveCredits(person, -credits, { kind: 'credit_spend', ...reason });
}
