import type { mto as en } from '../../en/community/mto';
import type { HindiOf } from '../../HindiOf';

export const mto: HindiOf<typeof en> = {
  fileIn: (days) => `${days} दिन में फ़ाइल`,
  shipsIn: (days) => `${days} दिन में रवाना`,
  changesFree: (count) => `${count} बदलाव मुफ़्त`,
  notTaking: (first) => `${first || 'क्रिएटर'} के ऑर्डर अभी बंद हैं`,
  pausedMeta: 'छुट्टी पर',
  carryOn: 'जो ऑर्डर हो चुके हैं, वे चलते रहेंगे।',
  monthFull: (month) => `${month} की जगहें भर गईं`,
  slotsOf: (taken, all) => `${all} में से ${taken}`,
  fullWhy: (first, all, month) =>
    `${first || 'क्रिएटर'} के यहाँ महीने में ${all} ऑर्डर ${all === 1 ? 'लिया जाता है' : 'लिए जाते हैं'}। अगले ऑर्डर ${month} में।`,
};
