import type { LedgerLine } from '@/contract/earnings';

/** The lines of a creator's money. */
export const lines = {
  lineTitle: {
    hold: (item: string) => `Held: ${item}`,
    release: (item: string) => `Released: ${item}`,
  },
  heldPart: (amount: string) => `${amount} held`,
  consultGroup: (minutes: number, payer: string | null) =>
    `Paid chat · ${minutes} min${payer ? ` · ${payer}` : ''}`,
  /** For a line that has no words of its own. */
  kinds: {
    sale: 'Sale',
    hold: 'Held',
    release: 'Released',
    refund: 'Refund',
    payout: 'Payout',
    payout_reversal: 'Payout sent back',
    credit_spend: 'Credits',
    tip: 'Tip',
    chargeback: 'Payment taken back by the bank',
    adjustment: 'Correction',
  } satisfies Record<LedgerLine['kind'], string>,
};
