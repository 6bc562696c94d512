import type { draftsBuy as en } from '../../en/manageTab/draftsBuy';
import type { HindiOf } from '../../HindiOf';

export const draftsBuy: HindiOf<typeof en> = {
  meta: (price, live) => (live ? price : `${price} · वेरिफ़िकेशन बाकी है`),
  liveTag: 'चालू',
  draftTag: 'ड्राफ़्ट',
  wait: (count) => (count === 1 ? '1 ड्राफ़्ट रुका है' : `${count} ड्राफ़्ट रुके हैं`),
  waitMeta: 'एक बार वेरिफ़ाई करें, फिर पब्लिश कर सकेंगे।',
};
