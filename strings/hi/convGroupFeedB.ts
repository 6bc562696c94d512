/*
 * Hindi wording for two feed confirmations: deleting a post and hiding a person's posts.
 */
import type { convGroupFeedB as en } from '../en/convGroupFeedB';
import type { HindiOf } from '../HindiOf';

/**
 * The delete text warns that the post's {0} comments go too and cannot be brought back.
 */
export const convGroupFeedB: HindiOf<typeof en> = {
  dialogA04: {
    subEveryoneChats: 'सब चैट करते हैं · {0}',
    dialogTitleDeleteThisPost: 'यह पोस्ट हटाएँ?',
    dialogBodyIts0Comments: 'इसके {0} कमेंट भी हट जाएँगे। वे वापस नहीं आएँगे।',
    actionDeletePost: 'पोस्ट हटाएँ',
    actionKeepIt: 'रहने दें',
  },
  dialogA15: {
    subAskToJoin: 'पूछकर जुड़ें · {0}',
    labelMoreOptions: 'और विकल्प',
    dialogTitleHide0SPosts: '{0} की पोस्ट छिपाएँ?',
    actionCancel: 'रहने दें',
  },
};
