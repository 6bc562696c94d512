import type { convMembers as en } from '../en/convMembers';
import type { HindiOf } from '../HindiOf';

export const convMembers: HindiOf<typeof en> = {
  manageMem01: {
    titleMembers: 'सदस्य',
    labelSearch: 'सदस्य खोजें',
    statPaying: 'पेमेंट करने वाले',
    statNew0: '{0} दिन में नए',
    statGoingQuiet: 'चुप हो रहे हैं',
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
};
