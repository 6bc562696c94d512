import type { activity as en } from '../../en/nicheB/activity';
import type { HindiOf } from '../../HindiOf';

export const activity: HindiOf<typeof en> = {
  title: 'एक्टिविटी',
  crumb: (community) => (community ? `एक्टिविटी · ${community}` : 'एक्टिविटी'),
  open: 'स्टेप देखें',
  save: 'सेव करें',
  saved: 'सेव हो गई',
  share: 'यह एक्टिविटी शेयर करें',
  steps: 'स्टेप',
  safety: 'पूरे समय बच्चे के साथ रहें और छोटी चीज़ें उसके मुँह से दूर रखें।',
  openPost: 'इस पोस्ट के कमेंट',
  shareMessage: (title, community) => `${title}: साथ मिलकर करने के लिए, ${community} से`,
};
