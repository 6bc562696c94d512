import type { lines as en } from '../../en/earnings/lines';
import type { HindiOf } from '../../HindiOf';

export const lines: HindiOf<typeof en> = {
  lineTitle: {
    hold: (item) => `रुके हुए: ${item}`,
    release: (item) => `जारी हुए: ${item}`,
  },
  heldPart: (amount) => `${amount} रुके हुए`,
  consultGroup: (minutes, payer) => `पेड चैट · ${minutes} मिनट${payer ? ` · ${payer}` : ''}`,
  kinds: {
    sale: 'बिक्री',
    hold: 'रुके हुए',
    release: 'जारी हुए',
    refund: 'रिफ़ंड',
    payout: 'पेआउट',
    payout_reversal: 'पेआउट वापस आया',
    credit_spend: 'क्रेडिट',
    tip: 'टिप',
    chargeback: 'बैंक ने पेमेंट वापस लिया',
    adjustment: 'सुधार',
  },
};
