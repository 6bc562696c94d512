import type { canSell as en } from '../en/canSell';
import type { HindiOf } from '../HindiOf';

export const canSell: HindiOf<typeof en> = {
  blocked: 'वेरिफ़ाई होने के बाद आप बेच सकेंगे। तब तक पेड चीज़ें ड्राफ़्ट में रहेंगी।',
  verifyNow: 'अभी वेरिफ़ाई करें',
};
