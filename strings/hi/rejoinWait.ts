import type { rejoinWait as en } from '../en/rejoinWait';
import type { HindiOf } from '../HindiOf';

export const rejoinWait: HindiOf<typeof en> = {
  group: (date) => `आपने यह ग्रुप छोड़ा था। ${date} से फिर जुड़ सकते हैं।`,
  community: (date) => `आपने यह कम्युनिटी छोड़ी थी। ${date} से फिर जुड़ सकते हैं।`,
  gift: 'यह प्लान अभी गिफ़्ट में नहीं दिया जा सकता।',
};
