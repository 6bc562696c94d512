import type { final1121ChatsMe as en } from '../en/final1121ChatsMe';
import type { HindiOf } from '../HindiOf';
import { partOfDay } from './partOfDay';

export const final1121ChatsMe: HindiOf<typeof en> = {
  time: {
    // A night has two dates: after midnight its word would name the wrong one.
    clock: (time, hour) => `${hour < 4 ? 'तड़के' : partOfDay(hour)} ${time}`,
    yesterday: 'कल',
    dateLocale: 'hi-IN',
  },
  tipTitle: 'मैसेज कैसे काम करते हैं',
  tipOnce: 'यह सिर्फ़ एक बार दिखता है।',
  newN: (count) => `${count} ${count === 1 ? 'नया' : 'नए'}`,
  pageRowMeta: (address) => `आपका पेज: ${address}`,
};
