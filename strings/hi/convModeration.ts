import type { convModeration as en } from '../en/convModeration';
import type { HindiOf } from '../HindiOf';

export const convModeration: HindiOf<typeof en> = {
  manage06: {
    titleManage: 'मैनेज',
    labelSearch: 'टूल खोजें',
    purposeYouReAContent: 'आप {0} के कॉन्टेंट मैनेजर हैं।',
    m0You: '{0} से · {1}',
  },
};
