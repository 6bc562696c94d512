/*
 * Hindi labels for programs and for the tests a purchase includes.
 */
import type { unlocks as en } from '../en/unlocks';
import type { HindiOf } from '../HindiOf';

export const unlocks: HindiOf<typeof en> = {
  programs: 'प्रोग्राम',
  // One test is named without its number.
  yourTests: (count) => (count === 1 ? 'आपका टेस्ट' : `आपके ${count} टेस्ट`),
  yourTestsSub: 'आपकी ख़रीद में शामिल।',
};
