import type { dm as en } from '../../en/community/dm';
import type { HindiOf } from '../../HindiOf';
import { dmState } from './dmState';

export const dm: HindiOf<typeof en> = {
  state: dmState,
  paidQuestion: 'पेड सवाल',
  earnBy: (when) => `${when} तक`,
  refundShort: 'लौटाएँ',
  ifMissed: (name, credits) =>
    `समय पर जवाब दें तो कमाई आपकी। नहीं तो ${name} को ${credits} क्रेडिट वापस ${credits === 1 ? 'मिलेगा' : 'मिलेंगे'}।`,
  deleteTitle: 'यह मैसेज हटाएँ?',
  deleteEveryone: 'सबके लिए हटाएँ',
  deleteEveryoneMeta: 'यह अब किसी को नहीं दिखेगा',
  keepIt: 'रहने दें',
};
