import type { horoscopeForm as en } from '../en/horoscopeForm';
import type { HindiOf } from '../HindiOf';
import { horoscope } from './compose/horoscope';
import { areaNotes } from './nicheB/areaNotes';

export const horoscopeForm: HindiOf<typeof en> = {
  ...horoscope,
  ...areaNotes,
  title: 'नया राशिफल',
  purpose: 'सभी 12 राशियों की एक पोस्ट। हर सदस्य अपनी राशि पढ़ता है।',
  day: 'कब के लिए',
  days: { today: 'आज', tomorrow: 'कल', week: 'हफ़्ता', month: 'महीना' },
  copyLast: 'पिछले से शुरू करें',
  restored: 'आपका ड्राफ़्ट वापस आ गया।',
  startOver: 'नया शुरू करें',
  startOverAsk: 'नया शुरू करें?',
  startOverBody: 'राशियों के लिए जो लिखा है, वह हट जाएगा।',
  written: (count) => `12 में से ${count} ${count === 1 ? 'राशि लिखी' : 'राशियाँ लिखीं'}`,
  writeOne: 'कम से कम एक राशि लिखें।',
  post: 'पोस्ट करें',
  posted: 'राशिफल पोस्ट हो गया',
  planned: 'यह सुबह 6 बजे जाएगा',
};
