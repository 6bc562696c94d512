import type { dm as en } from '../en/dm';
import type { HindiOf } from '../HindiOf';

export const dm: HindiOf<typeof en> = {
  title: 'मैसेज',
  attachLabel: 'कुछ जोड़ें',
  sendLabel: 'मैसेज भेजें',
  priority: (credits) => `प्रायोरिटी · ${credits} क्रेडिट`,
  paying: 'पेमेंट हो रहा है…',
  paidNotConfirmed: 'बैंक के जवाब का इंतज़ार है। हाँ आते ही आपका मैसेज चला जाएगा।',
};
