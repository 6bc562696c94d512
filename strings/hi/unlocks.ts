import type { unlocks as en } from '../en/unlocks';
import type { HindiOf } from '../HindiOf';

export const unlocks: HindiOf<typeof en> = {
  program: (title) => `इससे खुलेगा: ${title}`,
  programSub: 'रोज़ के हिसाब से बना प्लान।',
  programs: 'प्रोग्राम',
  tests: (count) =>
    count === 0 ? 'इससे इसके सभी टेस्ट खुलेंगे' : `इससे ${count} टेस्ट ${count === 1 ? 'खुलेगा' : 'खुलेंगे'}`,
  testsSub: (open, toCome, over) => {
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
