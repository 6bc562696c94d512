import { making } from './tests/making';
import { taking } from './tests/taking';
import type { tests as en } from '../en/tests';
import { quizNextAt } from './tests/quizNextAt';
import { topUp } from './tests/topUp';
import type { HindiOf } from '../HindiOf';

export const tests: HindiOf<typeof en> = {
  ...taking,
  ...making,
  hubOpen: (count) => `${count} टेस्ट देना बाकी`,
  hubLine: (count) => `${count} टेस्ट`,
  hubEmpty: 'अपना पहला टेस्ट बनाएँ',
  quizNextAt,
  topUp,
  unlocksTests: (count) =>
    count === 0 ? 'इससे इसके सभी टेस्ट खुलेंगे' : `इससे ${count} टेस्ट ${count === 1 ? 'खुलेगा' : 'खुलेंगे'}`,
  unlocksSub: (open, toCome, over) => {
    if (toCome + over === 0) return open > 0 ? 'पेमेंट होते ही खुल जाएँगे।' : 'इसमें अभी कोई टेस्ट नहीं है।';
    const parts = [
      open > 0 && `${open} अभी ${open === 1 ? 'खुला' : 'खुले'}`,
      toCome > 0 && `${toCome} आने ${toCome === 1 ? 'वाला' : 'वाले'}`,
      over > 0 && `${over} बंद (अभ्यास के लिए)`,
    ];
    return parts.filter(Boolean).join(', ');
  },
  yourTests: (count) => (count === 1 ? 'आपका टेस्ट' : `आपके ${count} टेस्ट`),
  yourTestsSub: 'आपकी ख़रीद में शामिल।',
  seeInside: 'अंदर देखें',
};
