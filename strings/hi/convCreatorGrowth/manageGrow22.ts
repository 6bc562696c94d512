/*
 * Hindi wording for a creator's media kit: audience figures, rates, past brand work and sharing.
 */
import type { manageGrow22 as en } from '../../en/convCreatorGrowth/manageGrow22';
import type { HindiOf } from '../../HindiOf';

/**
 * statEngagement is worded as people taking part rather than as a technical term, so it reads
 * naturally beside the member count.
 */
export const manageGrow22: HindiOf<typeof en> = {
  titleMediaKit: 'मीडिया किट',
  subBrandDeals: 'ब्रांड डील · {0}',
  labelShare: 'शेयर करें',
  mFashionMumbai: 'फ़ैशन · मुंबई',
  tagVerified: 'वेरिफ़ाइड',
  statInstagram: 'Instagram',
  statMembers: 'सदस्य',
  statEngagement: 'हिस्सा लेते हैं',
  sectionRates: 'दाम',
  sectionWorkedWith: 'इनके साथ काम किया',
  chipHandloomBrands: 'हैंडलूम ब्रांड',
  chipJewellery: 'ज्वेलरी',
  chipFootwear: 'जूते-चप्पल',
  actionEdit: 'बदलें',
  actionShareLink: 'लिंक शेयर करें',
};
