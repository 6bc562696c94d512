import type { lines as en } from '../../en/earnings/lines';
import type { HindiOf } from '../../HindiOf';

export const lines: HindiOf<typeof en> = {
  lineTitle: {
    sale: (item) => (item ? `बिका: ${item}` : 'बिक्री'),
    hold: (item) => (item ? `रुके हुए: ${item}` : 'रुके हुए'),
    release: (item) => (item ? `मिलने को तैयार: ${item}` : 'मिलने को तैयार'),
    refund: (item) => (item ? `रिफ़ंड: ${item}` : 'रिफ़ंड'),
    payout: 'आपको भेजे गए',
    payout_reversal: 'पेआउट वापस आया',
    credit_spend: 'क्रेडिट से मिले',
    tip: 'टिप',
    chargeback: 'बैंक ने पेमेंट वापस लिया',
    adjustment: 'मेंबर का इनाम या सुधार',
  },
  reasonWord: {
    delivery_pending: 'डिलीवरी होने तक',
    work_pending: 'काम मंज़ूर होने तक',
    unverified: 'आपके वेरिफ़ाई होने तक',
  },
  readyNow: 'तैयार',
  heldPart: (amount) => `${amount} रुके हुए`,
  storeFeeLine: (store, amount) => `${store} ने ${amount} लिए`,
  gatewayChargeLine: (amount) => `${amount} पेमेंट का चार्ज`,
  consultGroup: (minutes, payer) => `पेड चैट · ${minutes} मिनट${payer ? ` · ${payer}` : ''}`,
  line: {
    sale: 'बिक्री',
    hold: 'रुके हुए',
    release: 'मिलने को तैयार',
    refund: 'रिफ़ंड',
    payout: 'पेआउट',
    payout_reversal: 'पेआउट वापस आया',
    credit_spend: 'क्रेडिट',
    tip: 'टिप',
    chargeback: 'बैंक ने पेमेंट वापस लिया',
    adjustment: 'मेंबर का इनाम या सुधार',
  },
};
