import type {
  plans as enPlans,
  renewals as enRenewals,
  subscribers as enSubscribers,
} from '../../en/manageTab/memberPlans';
import type { HindiOf } from '../../HindiOf';

export const plans: HindiOf<typeof enPlans> = {
  offerOn: (percent, cycles) => `अगले ${cycles} पेमेंट पर ${percent}% छूट`,
  offerPause: (months) => `${months} महीने का ब्रेक`,
  offerOff: 'अभी कुछ नहीं',
  meaning: (days) =>
    `पेमेंट नहीं हुआ: हम फिर कोशिश कर रहे हैं। मोहलत: मेंबर को ख़ुद पेमेंट करना है। पेमेंट की तारीख़ के ${days} दिन बाद ग्रुप उनके लिए बंद हो जाता है।`,
  graceWord: 'मोहलत',
  failedWord: 'पेमेंट नहीं हुआ',
};

export const subscribers: HindiOf<typeof enSubscribers> = {
  perMonth: (price) => `${price} हर महीने`,
  per: (price, interval) => `${price} / ${interval}`,
  renewsOn: (price, date) => `${price} · रिन्यू ${date}`,
  endsOn: (price, date) => `${price} · ख़त्म ${date}`,
  outside: 'zelmora के बाहर पेमेंट किया',
  firstCharge: (date) => `पहला पेमेंट ${date} को`,
  declined: (date) => `${date} को पेमेंट नहीं हुआ`,
  locks: (date) => `${date} को ग्रुप बंद होगा`,
  paidUntil: (date) => `पेमेंट ${date} तक का है`,
  backOn: (date) => `${date} से फिर चालू`,
  backAnyTime: 'जब तक वे फिर शुरू न करें',
  noInvoices: 'अभी कोई इनवॉइस नहीं',
  noInvoicesBody: 'पहले पेमेंट के साथ पहला इनवॉइस आएगा।',
};

export const renewals: HindiOf<typeof enRenewals> = {
  tag: { saved: 'जुड़े रहेंगे', trial: 'ट्रायल', due: 'आने वाला', grace: 'मोहलत', failed: 'नहीं हुआ' },
};
