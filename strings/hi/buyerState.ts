import type { buyerState as en } from '../en/buyerState';
import type { HindiOf } from '../HindiOf';

export const buyerState: HindiOf<typeof en> = {
  title: 'आप किस राज्य में रहते हैं?',
  why: 'इस पेमेंट के GST के लिए यह ज़रूरी है। हम सिर्फ़ एक बार पूछेंगे।',
};
