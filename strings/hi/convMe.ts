/*
 * Hindi wording for account matters: signed-in devices, deleting an account and downloading
 * personal data. Deletion has two entries, one for starting it with {0} days to reconsider and one
 * for an account held back by unfinished money matters.
 */
import type { convMe as en } from '../en/convMe';
import type { HindiOf } from '../HindiOf';

/**
 * Some strings make promises the account behaviour has to match: signing out elsewhere ends the
 * other sessions at once but keeps this device signed in, and deletion is described as permanent.
 */
export const convMe: HindiOf<typeof en> = {
  state06: { mShownNextTo: 'आपके लिंक पेज पर दिखती है' },
  meSet07: {
    titleDevices: 'आपके डिवाइस',
    subSettings0: 'सेटिंग · {0}',
    purposePaidCoursesPlay: 'पेड कोर्स आपके {0} डिवाइस पर चलते हैं।',
    hSignedInOn: '{0} पर साइन इन',
    tagFull: 'पूरे',
    actionSignOutOf: 'बाकी सब डिवाइस से साइन आउट करें',
    mEndsEveryOther: 'बाकी हर जगह साइन इन तुरंत ख़त्म हो जाएगा। यहाँ आप साइन इन रहेंगे।',
    row1LogInOn: 'दूसरे डिवाइस पर साइन इन करें',
    row1MetaScanACode: 'उस पर दिखा कोड स्कैन करें',
  },
  meSet14: {
    titleDeleteAccount: 'अकाउंट हटाएँ',
    subSettings0: 'सेटिंग · {0}',
    purposeDeletingRemovesYou: 'इससे आप zelmora से हमेशा के लिए हट जाएँगे। मन बदलने के लिए {0} दिन हैं।',
    actionDeleteMyAccount: 'मेरा अकाउंट हटाएँ',
  },
  meSet21: {
    titleDeleteAccount: 'अकाउंट हटाएँ',
    subAccount0: 'अकाउंट · {0}',
    span0Done: '{0} हो गए',
    mMoneyIsStill: 'यहाँ अभी पैसे का काम बाकी है। ये पूरे होते ही अकाउंट हट सकता है।',
    noteCreatorsAlsoNeed: 'क्रिएटर: जाने से पहले वह सब दें जिसके लिए सदस्यों ने पैसे दिए हैं, और अपने पैसे निकाल लें।',
  },
  meSet22: {
    titleDownloadMyData: 'मेरा डेटा डाउनलोड करें',
    subPrivacy0: 'प्राइवेसी · {0}',
    purposeACopyOf: 'zelmora के पास आपका जो कुछ है, उसकी कॉपी। यह फ़ाइल आपकी है।',
    actionPrepareANew: 'नई कॉपी लें',
  },
};
