import type { market as en } from '../en/market';
import type { HindiOf } from '../HindiOf';

export const market: HindiOf<typeof en> = {
  title: 'दुकान',
  shopTitle: 'दुकान',
  adNote: (name) => `एफ़िलिएट लिंक। ${name || 'क्रिएटर'} को कमीशन मिल सकता है, आपको कोई अतिरिक्त ख़र्च नहीं।`,
  qtyLess: 'एक कम',
  qtyMore: 'एक और',
  soldOut: 'बिक चुका',
  fewLeft: 'कुछ ही बचे',
  owned: 'आपके पास है',
  percentOff: (percent) => `${percent}% छूट`,
  minus: (percent) => `−${percent}%`,
  fileVideo: 'वीडियो',
  fileAudio: 'ऑडियो',
  fileImage: 'तस्वीर',
  fileGeneric: 'फ़ाइल',
  theCreator: 'क्रिएटर',
  byHand: (name) => `ऑर्डर के बाद यह आपको ${name} से मिलेगा।`,
  downloadFree: (words) => `मुफ़्त डाउनलोड करें (${words})`,
  downloadNow: (words) => `भुगतान के तुरंत बाद डाउनलोड करें (${words})`,
  shipsIn: (min, max) => `${min === max ? max : `${min}–${max}`} दिन में रवाना`,
  noDispatch: 'ऑर्डर के बाद रवाना',
  deliveryFree: 'डिलीवरी मुफ़्त',
  deliveryFee: (fee) => `डिलीवरी ${fee}`,
  deliveryFreeAbove: (fee, above) => `डिलीवरी ${fee}, ${above} से ऊपर मुफ़्त`,
};
