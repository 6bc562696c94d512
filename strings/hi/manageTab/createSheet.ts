import type { createSheet as en } from '../../en/manageTab/createSheet';
import type { HindiOf } from '../../HindiOf';

export const createSheet: HindiOf<typeof en> = {
  createIn: 'कहाँ बनाएँ',
  createInA11y: (community) => `${community} में बनाएँ`,
  kinds: {
    post: 'पोस्ट',
    poll: 'पोल',
    reel: 'रील',
    live: 'लाइव सेशन',
    event: 'इवेंट',
    course: 'कोर्स',
    product: 'प्रोडक्ट',
    call: '1:1 कॉल',
    batch: 'क्लास का बैच',
    program: 'प्रोग्राम',
    challenge: 'चैलेंज',
    giveaway: 'गिवअवे',
  },
};
