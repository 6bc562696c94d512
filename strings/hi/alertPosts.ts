import type { alertPosts as en } from '../en/alertPosts';
import type { HindiOf } from '../HindiOf';

export const alertPosts: HindiOf<typeof en> = {
  closeNow: 'अभी बंद करें',
  closeNowMeta: 'चैट में “बंद” दिखता रहेगा',
  closeTitle: 'यह अलर्ट बंद करें?',
  closeBody: 'मेंबर को दिखेगा कि यह ख़त्म हो गया। इसे फिर नहीं खोल सकते।',
  notNow: 'अभी नहीं',
  addResult: 'नतीजा जोड़ें',
  addResultMeta: 'मेंबर को बताएँ कि क्या हुआ',
};
