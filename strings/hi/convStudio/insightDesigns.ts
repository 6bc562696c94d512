/*
 * Hindi text for two insight screens that share their segment labels through one constant.
 */
import type { manageIns01 as en01, manageIns06 as en06 } from '../../en/convStudio/insightDesigns';
import type { HindiOf } from '../../HindiOf';

/**
 * Spread into both exports below, so an edit here changes both screens.
 */
const segments = { segFunnel: 'नए लोग', segAudience: 'सदस्य', segContent: 'पोस्ट' };

/**
 * The chip labels are an array, so position carries the meaning: 7, 30 and 90 days, then a year.
 */
export const manageIns01: HindiOf<typeof en01> = {
  ...segments,
  titleInsights: 'इनसाइट',
  subManage0: 'मैनेज · {0}',
  chipLabels: ['7 दिन', '30 दिन', '90 दिन', 'साल'],
  mMembers: 'सदस्य',
};

export const manageIns06: HindiOf<typeof en06> = {
  ...segments,
  titleInsights: 'इनसाइट',
  subManage0: 'मैनेज · {0}',
  statPosts: 'पोस्ट',
  statViews: 'व्यू',
  statReplies: 'जवाब',
};
