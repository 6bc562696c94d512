import type { gammaChat as en } from '../en/gammaChat';
import type { HindiOf } from '../HindiOf';

export const gammaChat: HindiOf<typeof en> = {
  creator: 'क्रिएटर',
  sent: 'भेज दिया',
  today: 'आज',
  yesterday: 'कल',
  kind: {
    other: 'पोस्ट',
    poll: 'पोल',
    offer: 'ऑफ़र',
    photo: 'फ़ोटो',
    video: 'वीडियो',
    voice: 'वॉइस नोट',
    file: 'फ़ाइल',
  },
  card: {
    topic: 'विषय',
    look: 'लुक',
    recipe: 'रेसिपी',
    itinerary: 'ट्रिप प्लान',
    horoscope: 'राशिफल',
    challenge: 'चैलेंज',
    job_alert: 'नौकरी',
    market_note: 'मार्केट नोट',
    deal: 'डील',
  },
  quoteGone: 'यह मैसेज हटा दिया गया',
};
