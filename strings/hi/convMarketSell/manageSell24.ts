/*
 * Hindi wording for the styles a seller makes to order.
 */
import type { manageSell24 as en } from '../../en/convMarketSell/manageSell24';
import type { HindiOf } from '../../HindiOf';

/**
 * In the fee note {0} is the platform's share, and bank or app store charges may come off as well.
 */
export const manageSell24: HindiOf<typeof en> = {
  titleCustomOrders: 'कस्टम ऑर्डर',
  subSelling0: 'बिक्री · {0}',
  purposeStylesMembersCan: 'स्टाइल वे चीज़ें हैं जो सदस्य आपसे बनवा सकते हैं।',
  actionNewStyle: 'नया स्टाइल',
  noteZelmoraFee8:
    'हर ऑर्डर का {0} zelmora रखता है, और बैंक या ऐप स्टोर का चार्ज भी कट सकता है। बाकी रकम काम मंज़ूर होते ही आपकी।',
};
