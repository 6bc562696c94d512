import type { addressForm as en } from '../en/addressForm';
import type { HindiOf } from '../HindiOf';

export const addressForm: HindiOf<typeof en> = {
  addrName: 'पूरा नाम',
  addrLine1: 'मकान और गली',
  addrLine2: 'इलाका या लैंडमार्क (चाहें तो)',
  addrCity: 'शहर',
  addrState: 'राज्य',
  addrPin: 'पिन कोड',
  addrPhone: 'फ़ोन (चाहें तो)',
  addrPrivate: 'आपका पता सिर्फ़ पार्सल भेजने के काम आता है। दूसरे सदस्यों को यह नहीं दिखता।',
  change: 'पता बदलें',
  changeSub: () => 'पार्सल इसी पते पर भेजा जाएगा।',
  save: 'पता सेव करें',
  saved: 'पता बदल गया',
  fillIn: 'पूरा पता भरें, 6 अंकों के पिन कोड के साथ',
};
