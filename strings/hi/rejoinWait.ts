import type { rejoinWait as en } from '../en/rejoinWait';
import type { HindiOf } from '../HindiOf';

export const rejoinWait: HindiOf<typeof en> = {
  group: (date) => `आप ${date} से इस ग्रुप में फिर जुड़ सकते हैं।`,
  community: (date) => `आप ${date} से इस कम्युनिटी में फिर जुड़ सकते हैं।`,
  gift: 'यह प्लान अभी गिफ़्ट में नहीं दिया जा सकता।',
};
