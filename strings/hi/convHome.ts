/*
 * Hindi wording for the home page when refreshing fails and when a community is suspended.
 */
import type { convHome as en } from '../en/convHome';
import type { HindiOf } from '../HindiOf';

/**
 * Spread into both home entries, so an edit here changes the title and search label in both.
 */
const bar = { titleHome: 'होम', labelSearch: 'खोजें' };

export const convHome: HindiOf<typeof en> = {
  home21: {
    ...bar,
    labelNotifications: 'अलर्ट',
    divCouldnTRefresh: 'रिफ़्रेश नहीं हुआ',
    actionTryAgain: 'फिर से कोशिश करें',
    noteNewPostsCounts: 'ऑनलाइन होते ही नई पोस्ट और उनकी गिनती आ जाएगी।',
  },
  home24: {
    ...bar,
    noteTitleSuspended: '“रुकी हुई” का मतलब',
    noteMeansZelmoraPaused: 'zelmora ने यह कम्युनिटी फ़िलहाल रोक दी है। दोबारा खुलने तक वहाँ न पोस्ट होगी, न पेमेंट।',
  },
};
