/*
 * Chat list wording in Hindi, covering nearly full storage and the offline states of the list.
 */
import type { convChats as en } from '../en/convChats';
import type { HindiOf } from '../HindiOf';

/**
 * Hindi names the total first, so {1} precedes {0}: 3 used of 5 reads 5 में से 3.
 */
export const convChats: HindiOf<typeof en> = {
  chats16: {
    titleChats: 'चैट',
    labelSearch: 'खोजें',
    hVoiceAndVideo: 'वॉइस और वीडियो: {1} में से {0}',
    mAlmostFullDelete: 'जगह लगभग भर गई है। पुराने नोट और वीडियो हटाएँ, या और जगह लें।',
    actionManageStorage: 'स्टोरेज मैनेज करें',
    actionSeePlans: 'प्लान देखें',
  },
  tDlg12: {
    titleChats: 'चैट',
    growYouReOfflineShowing: 'आप ऑफ़लाइन हैं। {0} तक की चैट दिख रही है।',
    emptyBodyYouReOfflineNew: 'आप ऑफ़लाइन हैं। ऑनलाइन होते ही नए मैसेज आ जाएँगे।',
  },
};
