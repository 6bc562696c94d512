import type { gammaChat as en } from '../en/gammaChat';
import type { HindiOf } from '../HindiOf';

export const gammaChat: HindiOf<typeof en> = {
  creator: 'क्रिएटर',
  sent: 'भेज दिया',
  kind: {
    other: 'पोस्ट',
    poll: 'पोल',
    offer: 'ऑफ़र',
    photo: 'फ़ोटो',
    video: 'वीडियो',
    voice: 'वॉइस नोट',
    file: 'फ़ाइल',
  },
};
