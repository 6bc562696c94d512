/*
 * Hindi label of a switch for being listed, with a line for each of its two positions.
 */
import type { whatsOnSwitch as en } from '../en/whatsOnSwitch';
import type { HindiOf } from '../HindiOf';

export const whatsOnSwitch: HindiOf<typeof en> = {
  label: '“क्या चल रहा है” में दिखाएँ',
  shown: 'जो लोग कुछ नया ढूँढ रहे हैं, उन्हें यह वहाँ मिलेगा।',
  hidden: 'यह “क्या चल रहा है” में नहीं है। आपके पब्लिक पेज पर अब भी दिख सकता है।',
};
