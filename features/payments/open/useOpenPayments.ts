import { create } from 'zustand';

import { HOLD_MS } from '@/contract/agreed/waits';
import { accountNow } from '@/core/cache/sessionOwner';
import { storedList } from '@/core/cache/storedList';

import type { PaidFor } from '../Checkout';

/** A payment that was opened, and whose end is not known. */
export interface OpenPayment {
  /** The id of the order or the plan that it pays. */
  id: string;
  paidFor: PaidFor;
  /** The ids of what it buys: pages that sell these things look for it. */
  soldIds: readonly string[];
  /** The page that sends something once this is paid. */
  sendsFrom?: string;
  /** Google Play has the money, or waits for it: our server hears of that from this phone. */
  isInPlay?: boolean;
  accountId: string | null;
  at: number;
  /** It was closed before any money came. The money may be late, but nobody is told to wait for it. */
  isGivenUp?: true;
}

export const idOf = (paidFor: PaidFor) => Object.values(paidFor)[0]!;

export const pays = ({ id, soldIds }: OpenPayment, ids: readonly string[]) =>
  ids.some((each) => each === id || soldIds.includes(each));

/**
 * Nothing may invite a second payment while one of these may still arrive. They are stored, because a phone closes
 * the app, or reloads its page, while the UPI app is in front.
 */
export const useOpenPayments = create<{ payments: OpenPayment[] }>(() => ({ payments: [] }));

/** Whoever comes back after days still hears that what they have paid for was not sent. */
const UNSENT_MS = 7 * HOLD_MS;

const stored = storedList<OpenPayment>(
  'zelmora.openPayments',
  ({ at = 0, paidFor, soldIds, sendsFrom }) =>
    Date.now() - at < (sendsFrom ? UNSENT_MS : HOLD_MS) && Boolean(paidFor && soldIds),
  (payments) => useOpenPayments.setState({ payments }),
);
void stored.hydrate();

export type PaymentTraits = Pick<OpenPayment, 'sendsFrom' | 'isInPlay'>;

export function rememberPayment(paidFor: PaidFor, soldIds: readonly string[], traits?: PaymentTraits) {
  const id = idOf(paidFor);
  const entry = { id, paidFor, ...traits, accountId: accountNow(), at: Date.now() };
  stored.change((payments) => {
    const known = payments.find((each) => each.id === id);
    return [
      ...payments.filter((each) => each !== known),
      { ...entry, soldIds: [...new Set([...(known?.soldIds ?? []), ...soldIds])] },
    ];
  });
}

export const forgetPayment = (id: string) =>
  stored.change((payments) => payments.filter((payment) => payment.id !== id));

const sentAt = new Map<string, number>();

/** What waited there for its money has gone out, whichever payment has brought it. */
export function sentFrom(page: string) {
  sentAt.set(page, Date.now());
  stored.change((payments) =>
    payments.map((payment) => (payment.sendsFrom === page ? { ...payment, sendsFrom: undefined } : payment)),
  );
}

export const wasSentFrom = (page: string, since: number) => (sentAt.get(page) ?? 0) >= since;

/** It goes before those that are waited for: pages follow the last one. */
export const giveUpPayment = (id: string) =>
  stored.change((payments) => {
    const payment = payments.find((each) => each.id === id);
    if (!payment) return payments;
    const others = payments.filter((each) => each !== payment);
    return [
      ...others.filter(({ isGivenUp }) => isGivenUp),
      { ...payment, at: Date.now(), isGivenUp: true },
      ...others.filter(({ isGivenUp }) => !isGivenUp),
    ];
  });

/** My open payments for one of these things, or for an order or plan of that id. */
export const openPaymentsFor = (ids: readonly string[]) =>
  useOpenPayments
    .getState()
    .payments.filter((payment) => payment.accountId === accountNow() && pays(payment, ids));
