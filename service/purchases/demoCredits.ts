/*
 * Makes up the credit history of a person: a told list for one member, a single grant for everyone
 * else. Each short tuple becomes an entry, with an id made from the person and its place in the
 * list.
 */
import type { CreditEntry } from '@/contract/purchases';
import { demoId } from '../frame/ids';
import { moment } from '../world/clock';
import { personId } from '../world/people';
import type { Person } from '../world/Person';

type Told = [when: string, credits: number, kind: string, more?: Partial<CreditEntry>];

const consult = { group: 'consult:knee', payee: 'Meera Joshi' };

/**
 * Adds up to the same 140 that others have: 75 - 10 + 100 - 15 + 5 + 10 - 25. A changed amount
 * needs another to balance it.
 */
const OF_ARJUN: Told[] = [
  ['2d 18:20', -25, 'credit_spend', { topic: 'priority_dm', payee: 'Meera Joshi' }],
  ['4d 09:00', 10, 'credit_grant', { description: 'Dev joined with your link' }],
  ['6d 19:40', 5, 'credit_refund', { group: 'consult_refund:knee', payee: 'Meera Joshi' }],
  ['6d 19:33', -5, 'credit_spend', consult],
  ['6d 19:32', -5, 'credit_spend', consult],
  ['6d 19:31', -5, 'credit_spend', consult],
  ['9d 08:15', 100, 'credit_purchase'],
  ['12d 00:00', -10, 'credit_expiry'],
  ['60d 10:00', 75, 'credit_grant'],
];

/** Everyone begins with 140. */
export function demoCredits({ id }: Person): CreditEntry[] {
  const told: Told[] = id === personId('arjun') ? OF_ARJUN : [['0m', 140, 'credit_grant']];
  return told.map(([when, credits, kind, more], at) => ({
    id: demoId(`credits ${id} ${at}`),
    kind,
    credits,
    createdAt: moment(when),
    ...more,
  }));
}
