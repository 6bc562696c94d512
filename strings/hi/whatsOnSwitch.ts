import type { whatsOnSwitch as en } from '../en/whatsOnSwitch';
import type { HindiOf } from '../HindiOf';

export const whatsOnSwitch: HindiOf<typeof en> = {
  label: '“क्या चल रहा है” में दिखाएँ',
  shown: 'जो लोग कुछ नया ढूँढ रहे हैं, उन्हें यह वहाँ मिलेगा।',
  hidden: 'यह सिर्फ़ आपकी कम्युनिटी में मिलेगा।',
};
