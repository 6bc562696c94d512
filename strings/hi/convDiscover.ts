/*
 * Hindi wording for what people meet before joining a community: searching by topic, opening a
 * shared link and checking a certificate. The link entries cover a visitor who is not a member, a
 * link that cannot be opened and one that is still opening.
 */
import type { convDiscover as en } from '../en/convDiscover';
import type { HindiOf } from '../HindiOf';

/**
 * Two statements here define who does what. The tick means the platform checked the creator's
 * identity, and a repeat check is done by the platform's team, not by the community.
 */
export const convDiscover: HindiOf<typeof en> = {
  buyLearn15: {
    labelClose: 'बंद करें',
    titleCertificateCheck: 'सर्टिफ़िकेट की जाँच',
    labelShare: 'शेयर',
    purposeAnyoneCanOpen: 'सर्टिफ़िकेट जाँचने के लिए यह पेज कोई भी खोल सकता है।',
    emptyTitleThisCertificateIs: 'यह सर्टिफ़िकेट असली है',
    emptyBodyZelmoraIssuedIt: 'कोर्स पूरा होने पर इसे zelmora ने दिया।',
    labelGivenTo: 'किसे मिला',
    labelCourse: 'कोर्स',
    labelFinished: 'कब पूरा किया',
    labelCertificateID: 'सर्टिफ़िकेट ID',
    actionSeeTheCourse: 'कोर्स देखें',
  },
  home10: {
    titleFindCommunities: 'कम्युनिटी खोजें',
    subHomeBy: 'विषय के हिसाब से',
    labelSearch: 'खोजें',
    purposeCreatorsCheckedBy: 'टिक का मतलब है कि zelmora ने क्रिएटर की पहचान जाँची है।',
    chipForYou: 'आपके लिए',
    chipFitness: 'फ़िटनेस',
    chipExams: 'परीक्षा',
    chipAstrology: 'ज्योतिष',
    chipCooking: 'कुकिंग',
  },
  share18: {
    labelShare: 'शेयर',
    mFreeStarts: '{0} से शुरू · {1}',
    noteYouReNotIn: 'आप अभी इस कम्युनिटी में नहीं हैं।',
  },
  share19: {
    emptyTitleYouCanTOpen: 'आप यह लिंक नहीं खोल सकते',
    emptyActionReadWhy: 'वजह पढ़ें',
    emptyActionAskForA: 'दोबारा जाँच के लिए कहें',
    noteAReviewGoes: 'दोबारा जाँच zelmora की टीम करती है, कम्युनिटी नहीं।',
  },
  share21: {
    labelClose: 'बंद करें',
    mOpening0: '{0} खुल रहा है',
  },
};
