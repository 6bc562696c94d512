/*
 * Holds Hindi texts for upload limits and progress. Sizes, limits and kinds are inserted as
 * passed, so they must arrive formatted and in Hindi.
 */
import type { upload as en } from '../../en/states/upload';
import type { HindiOf } from '../../HindiOf';

export const upload: HindiOf<typeof en> = {
  tooBigTitle: 'यह फ़ाइल बहुत बड़ी है',
  // A raw key such as video would appear in English letters here; kindWord holds the Hindi words.
  kindCap: (kind, most, size) => `${kind} ज़्यादा से ज़्यादा ${most} की हो सकती है। यह ${size} की है।`,
  dailyBody: (most, left, kind, size) =>
    `एक दिन में ${most} अपलोड कर सकते हैं, आज ${left} बाकी है। यह ${kind} ${size} की है।`,
  kindWord: { image: 'फ़ोटो', video: 'वीडियो फ़ाइल', audio: 'वॉइस फ़ाइल', file: 'फ़ाइल' },
  pickAnother: 'दूसरी चुनें',
  ok: 'ठीक है',
  dayTitle: 'आज के लिए बहुत बड़ी',
  dayFile: (kind, size) => `यह ${kind} ${size} की है।`,
  dayLeft: (left) => `आज ${left} बाकी`,
  // The limit is printed before the amount used, the reverse of the arguments.
  dayUsed: (used, most) => `${most} में से ${used} इस्तेमाल हुआ`,
  trim: 'वीडियो छोटा करें',
  photoInstead: 'फ़ोटो चुनें',
  // One file is written as a word with a singular verb; other counts, including 0, use the plural.
  running: (count) => (count === 1 ? 'एक फ़ाइल अपलोड हो रही है' : `${count} फ़ाइलें अपलोड हो रही हैं`),
  percent: (percent) => `${percent}%`,
  minutesLeft: (minutes) => `करीब ${minutes} मिनट बाकी`,
};
