import type { convNotifs as en } from '../en/convNotifs';
import type { HindiOf } from '../HindiOf';

export const convNotifs: HindiOf<typeof en> = {
  auth30: {
    titleSignUp: 'साइन अप',
    actionSkip: 'छोड़ें',
    emptyTitleKnowWhenIt: 'काम की बात तुरंत पता चले',
    emptyBodyRepliesFromCreators: 'क्रिएटर के जवाब, क्लास की याद और रिफ़ंड, उसी समय।',
    mNoAdsOr: 'कोई विज्ञापन नहीं, और {0} से {1} के बीच कुछ नहीं।',
    actionTurnOnNotifications: 'अलर्ट चालू करें',
    actionNotNow: 'अभी नहीं',
  },
};
