import type { blocks as en } from '../en/blocks';
import type { HindiOf } from '../HindiOf';

export const blocks: HindiOf<typeof en> = {
  title: 'छिपाए गए मेंबर',
  purpose: 'इन लोगों की पोस्ट आपको यहाँ नहीं दिखतीं। उन्हें यह बताया नहीं जाता।',
  since: (date) => `${date} से छिपे हैं`,
  unhide: 'फिर दिखाएँ',
  unhidden: (name) => `${name} की पोस्ट अब फिर दिखेंगी`,
  none: 'आपने किसी को नहीं छिपाया',
  choose: 'कोई मेंबर चुनें',
};
