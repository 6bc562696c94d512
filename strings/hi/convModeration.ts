/*
 * Joins the Hindi moderation and management strings into one object. The reports and export group
 * is imported as a value from its own file, while the shorter groups are written inline.
 */
import { manageMoney11 } from './convModeration/manageMoney11';
import type { convModeration as en } from '../en/convModeration';
import type { HindiOf } from '../HindiOf';

/**
 * The three segment labels appear in both manageSafe19 and manageSafe20, so change them together.
 * In manageSafe19, {0} is the number of hours left to answer an appeal; manageSafe20 tells the
 * reader that reported items are still visible to everyone.
 */
export const convModeration: HindiOf<typeof en> = {
  manageMoney11,
  manage06: {
    titleManage: 'मैनेज',
    labelSearch: 'टूल खोजें',
    purposeYouReAContent: 'आप {0} के कंटेंट मैनेजर हैं।',
    m0You: '{0} से · {1}',
  },
  manageSafe19: {
    titleHeldPosts: 'रुकी हुई पोस्ट',
    subSafety0: 'सुरक्षा · {0}',
    actionRules: 'नियम',
    purposeMembersAskingYou: 'ये मेंबर फिर से देखने को कह रहे हैं। आपके पास {0} घंटे हैं।',
    segHeld: 'रुकी',
    segAppeals: 'अपील',
    segReports: 'रिपोर्ट',
    actionKeepIt: 'फ़ैसला रहने दें',
    noteTheDecision: 'फ़ैसला वही रहेगा, और मेंबर को वजह पता चलेगी।',
  },
  manageSafe20: {
    titleHeldPosts: 'रुकी हुई पोस्ट',
    subSafety0: 'सुरक्षा · {0}',
    actionRules: 'नियम',
    purposeLivePostsAnd: 'मेंबरों की रिपोर्ट की हुई पोस्ट और कमेंट। ये अभी सबको दिख रहे हैं।',
    segHeld: 'रुकी',
    segAppeals: 'अपील',
    segReports: 'रिपोर्ट',
  },
  manageSafe11: {
    titleModeration: 'मॉडरेशन',
    labelOpenSafety: 'नियम खोलें',
  },
};
