import type { challenge as en } from '../../en/growth/challenge';
import type { HindiOf } from '../../HindiOf';

export const challenge: HindiOf<typeof en> = {
  certNoneBody: (name) =>
    `${name ? `${name} में ` : ''}हर दिन टिक कीजिए, आपका सर्टिफ़िकेट यहाँ शेयर के लिए तैयार दिखेगा।`,
};
