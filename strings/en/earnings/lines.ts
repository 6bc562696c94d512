import type { LedgerLine } from '@/contract/earnings';

type Item = string | null | undefined;

/** The lines of a creator's money. */
export const lines = {
  lineTitle: {
    sale: (item: Item) => (item ? `Sold: ${item}` : 'Sale'),
    hold: (item: Item) => (item ? `Held: ${item}` : 'Held'),
    release: (item: Item) => (item ? `Released: ${item}` : 'Released'),
    refund: (item: Item) => (item ? `Refund: ${item}` : 'Refund'),
    payout: 'Paid out to you',
    payout_reversal: 'Payout came back',
    credit_spend: 'Paid with credits',
    tip: 'Tip',
    chargeback: 'Payment taken back by the bank',
    adjustment: 'Member reward or correction',
  },
  /** Why money is held, by the platform's reason. */
  reasonWord: {
    delivery_pending: 'until it is delivered',
    work_pending: 'until the work is accepted',
    unverified: 'until you are verified',
  } as Record<string, string>,
  readyNow: 'ready',
  heldPart: (amount: string) => `${amount} held`,
  storeFeeLine: (store: string, amount: string) => `${store} took ${amount}`,
  gatewayChargeLine: (amount: string) => `${amount} payment charge`,
  consultGroup: (minutes: number, payer: string | null) =>
    `Paid chat · ${minutes} min${payer ? ` · ${payer}` : ''}`,
  /** For a line that has no words of its own, and in files. */
  line: {
    sale: 'Sale',
    hold: 'Held',
    release: 'Released',
    refund: 'Refund',
    payout: 'Payout',
    payout_reversal: 'Payout sent back',
    credit_spend: 'Credits',
    tip: 'Tip',
    chargeback: 'Payment taken back by the bank',
    adjustment: 'Member reward or correction',
  } satisfies Record<LedgerLine['kind'], string>,
};
