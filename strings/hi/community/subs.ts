import type { subs as en } from '../../en/community/subs';
import type { HindiOf } from '../../HindiOf';

export const subs: HindiOf<typeof en> = {
  state: {
    yourGroups: 'आपका ग्रुप',
    paidGroup: (members) => `पेड ग्रुप${members ? ` · ${members} सदस्य` : ''}`,
    rejoinAfter: (date) => `${date} के बाद आप उस दिन के दाम पर फिर जुड़ सकते हैं।`,
  },
};
