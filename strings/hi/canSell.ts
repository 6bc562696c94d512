import type { canSell as en } from '../en/canSell';
import type { HindiOf } from '../HindiOf';

export const canSell: HindiOf<typeof en> = {
  blocked: 'वेरिफ़ाई होने के बाद आप बेच सकेंगे। तब तक पेड चीज़ें ड्राफ़्ट में रहेंगी।',
  noteTitle: 'बेचने से पहले वेरिफ़ाई करें',
  noteText: 'पहचान पक्की होते ही सदस्य ऑर्डर कर सकेंगे। करीब 5 मिनट लगते हैं।',
  creatorFirst: 'क्रिएटर के वेरिफ़ाई होने पर इसकी बिक्री शुरू हो सकेगी।',
  beingChecked: 'आपके कागज़ देखे जा रहे हैं। उसके बाद इसकी बिक्री शुरू हो सकेगी।',
  verifyNow: 'अभी वेरिफ़ाई करें',
};
