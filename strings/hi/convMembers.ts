/*
 * Supplies the Hindi text for the member list and for the team page, where roles are explained.
 * Both groups sit in one object whose type comes from the English strings. The {0} markers are
 * plain text that nothing here fills.
 */
import type { convMembers as en } from '../en/convMembers';
import type { HindiOf } from '../HindiOf';

/**
 * In manageMem07, {0} in the purpose line is what the team helps to run. The activity log note
 * promises only the team's most important actions, which is narrower than its key suggests, so
 * keep it that way unless everything is logged.
 */
export const convMembers: HindiOf<typeof en> = {
  manageMem01: {
    titleMembers: 'सदस्य',
    labelSearch: 'सदस्य खोजें',
    statPaying: 'पेमेंट करने वाले',
    statNew0: '{0} दिन में नए',
    statGoingQuiet: 'जो नहीं आ रहे',
    mTheyAnsweredThe: 'उन्होंने आपके सवाल का जवाब दिया है',
    actionReview: 'देखें',
    actionInviteLink: 'इनवाइट लिंक',
    actionAddByPhone: 'नंबर से जोड़ें',
    chipAll: 'सभी',
    chipPaying: 'पेमेंट करने वाले',
    chipExpiring: 'ख़त्म होने वाले',
    chipMuted: 'म्यूट',
    chipRemoved: 'हटाए गए',
  },
  manageMem07: {
    titleTeam: 'टीम',
    subMembers0: 'मेंबर · {0}',
    labelAdd: 'टीम में जोड़ें',
    purposePeopleWhoHelp: '{0} चलाने में आपकी मदद करने वाले।',
    sectionWhatEachRole: 'किस रोल का क्या काम',
    row1Moderator: 'मॉडरेटर',
    row1MetaReviewsHeldPosts: 'रुकी पोस्ट देखते हैं, मेंबर का ध्यान रखते हैं',
    row2ContentManager: 'कंटेंट मैनेजर',
    row2MetaPostsSchedulesManage: 'पोस्ट करते हैं और कोर्स मैनेज करते हैं',
    row3Owner: 'मालिक',
    row3MetaMoneyPlansSettings: 'पैसे, प्लान, सेटिंग और टीम',
    noteEveryActionYour: 'टीम के सबसे ज़रूरी काम एक्टिविटी लॉग में रहते हैं।',
  },
};
