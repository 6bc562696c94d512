import type * as en from '../../en/feed/writing';
import type { HindiOf } from '../../HindiOf';

export const sending: HindiOf<typeof en.sending> = {
  attach: 'कुछ जोड़ें',
  post: 'भेजें',
  waitsForUpload: 'अपलोड होते ही चला जाएगा',
  messageLost: 'आपका मैसेज नहीं गया',
  schedule: 'बाद में भेजें',
  tiles: {
    media: 'गैलरी',
    camera: 'कैमरा',
    video: 'वीडियो',
    voice: 'वॉइस नोट',
    file: 'फ़ाइल',
    poll: 'पोल',
    topic: 'विषय',
  },
};

export const direct: HindiOf<typeof en.direct> = { attachLabel: 'कुछ जोड़ें', sendLabel: 'मैसेज भेजें' };

export const planned: HindiOf<typeof en.planned> = {
  clear: 'इसकी जगह अभी भेजें',
  badge: 'भेजने का समय तय है',
  holdTip: 'बाद में भेजने के लिए दबाकर रखें',
};

export const below: HindiOf<typeof en.below> = {
  toNewest: 'सबसे नए मैसेज पर जाएँ',
  newBelow: (count) => (count === 1 ? '1 नया मैसेज' : `${count} नए मैसेज`),
};

export const field = 'मैसेज';
export const openAgain = 'खोलें';
