/*
 * Holds the Hindi wording for three verification steps: taking a selfie to match against papers,
 * putting a code in a social profile, and withdrawing a credential sent for checking. Each
 * constant takes its type from the English constant of the same name through HindiOf. The English
 * module is a type-only import, so it adds nothing at run time.
 */
import type * as en from '../../en/convMeB/papers';
import type { HindiOf } from '../../HindiOf';

export const manageSafe12: HindiOf<typeof en.manageSafe12> = {
  titleVerification: 'वेरिफ़िकेशन',
  subSafety0: 'सुरक्षा · {0}',
  t20TakeASelfie: 'एक सेल्फ़ी लें',
  purposeWeMatchIt: 'हम इसे आपके कागज़ों से मिलाते हैं। इसे और कोई नहीं देखता।',
  row1OnAComputer: 'कंप्यूटर पर हैं?',
  row1MetaFinishItOn: 'अपने फ़ोन से लें',
  actionShowCode: 'कोड दिखाएँ',
  actionTakeSelfie: 'सेल्फ़ी लें',
};

/**
 * The purpose text promises that the code may be removed after verification, so a rule that needs
 * it to stay would make this wording false.
 */
export const manageSafe14: HindiOf<typeof en.manageSafe14> = {
  titleVerification: 'वेरिफ़िकेशन',
  subSafety0: 'सुरक्षा · {0}',
  purposePutThisCode: 'यह कोड अपनी प्रोफ़ाइल में लिख दें। वेरिफ़िकेशन के बाद इसे हटा सकते हैं।',
  kickYourCode: 'आपका कोड',
  actionCopy: 'कॉपी करें',
  labelProfileWithThe: 'कोड वाली प्रोफ़ाइल',
  helpInstagramYouTubeOr: 'Instagram या YouTube',
  stepForFinanceCreatoSectionS: 'निवेश पर लिखने वालों के लिए',
  labelSEBIRegistrationNumber: 'SEBI रजिस्ट्रेशन नंबर',
  helpResearchAnalystsAnd: 'रिसर्च एनालिस्ट और इन्वेस्टमेंट एडवाइज़र',
  actionSendForReview: 'जाँच के लिए भेजें',
};

/**
 * Numbering starts again in each string: {0} follows the section name in subSafety0 but is the
 * item being withdrawn in dialogTitleWithdraw0.
 */
export const dialogE19: HindiOf<typeof en.dialogE19> = {
  titleCredentials: 'रजिस्ट्रेशन और डिग्री',
  subSafety0: 'सुरक्षा · {0}',
  purposeProofOfYour: 'आपके पेशे का सबूत, जो सदस्यों को बैज की तरह दिखता है।',
  dialogTitleWithdraw0: '{0} वापस लें?',
  dialogBodyWeStopReviewing: 'हम इसकी जाँच रोक देंगे। आप इसे कभी भी फिर भेज सकते हैं।',
  actionWithdraw: 'वापस लें',
  actionKeepIt: 'रहने दें',
};
