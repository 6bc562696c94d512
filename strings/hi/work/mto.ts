import type { mto as en } from '../../en/work/mto';
import type { HindiOf } from '../../HindiOf';

export const mto: HindiOf<typeof en> = {
  askMeaning: (first) => `${first} से अपने लिए कुछ बनवाएँ`,
  fromShort: (price) => (price ? `${price} से शुरू` : 'शुरू'),
  request: 'बनवाएँ',
  file: 'फ़ाइल',
  openPhoto: 'फ़ोटो खोलें',
  thisMonth: 'इस महीने',
  slotsLeft: (left, all) => `${all} में से ${left} जगह बाकी`,
  full: 'सब जगहें भर गईं',
  shipped: 'भेज दिया',
  addrName: 'पूरा नाम',
  addrLine1: 'मकान और गली',
  addrLine2: 'इलाका या लैंडमार्क (चाहें तो)',
  addrCity: 'शहर',
  addrState: 'राज्य',
  addrPin: 'पिन कोड',
  addrPhone: 'फ़ोन (चाहें तो)',
  addrPrivate: 'आपका पता सिर्फ़ पार्सल भेजने के काम आता है। दूसरे सदस्यों को यह नहीं दिखता।',
};
