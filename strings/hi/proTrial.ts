import type { proTrial as en } from '../en/proTrial';
import type { HindiOf } from '../HindiOf';

export const proTrial: HindiOf<typeof en> = {
  kick: 'Pro ट्रायल',
  lastDay: 'ट्रायल का आख़िरी दिन',
  line: (date, fee) => `${date} के बाद मेंबरशिप पर फिर ${fee} फ़ीस लगेगी।`,
  upgrade: 'Pro पर बने रहें',
  upgradeMeta: (amount, fee) => `${amount} हर महीने · ${fee} फ़ीस`,
  doNothing: 'ख़त्म होने दें',
  doNothingMeta: (date) => `${date} से फ़्री प्लान। कोई पैसा नहीं कटेगा।`,
  offerTitle: (days) => `Pro ${days} दिन मुफ़्त आज़माएँ`,
  offerBody: 'कार्ड की ज़रूरत नहीं। ख़त्म होने पर आप फिर फ़्री प्लान पर होंगे।',
  start: 'ट्रायल शुरू करें',
  starting: 'शुरू हो रहा है…',
};
