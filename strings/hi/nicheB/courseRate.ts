import type { courseRate as en } from '../../en/nicheB/courseRate';
import type { HindiOf } from '../../HindiOf';

export const courseRate: HindiOf<typeof en> = {
  quote: (note, name) => `“${note}”${name ? ` ${name}` : ''}`,
  row: 'इस कोर्स को रेटिंग दें',
  average: (average, count) => `★ ${average.toFixed(1)} (${count})`,
  youRated: (stars) => `आपने 5 में से ${stars} स्टार दिए`,
  youRatedShown: 'आपके नाम के साथ दिखता है',
  youRatedMeta: 'आपके नाम के बिना दिखता है',
  rowMeta: 'आपकी रेटिंग से दूसरों को चुनने में मदद मिलती है',
  change: 'बदलें',
  rate: 'रेटिंग दें',
};
