/*
 * Hindi wording for products a creator recommends and what they earned.
 */
import type { manageSell27 as en } from '../../en/convMarketSell/manageSell27';
import type { HindiOf } from '../../HindiOf';

/**
 * statEarned0 takes a number of days: 30 reads 30 दिन की कमाई.
 */
export const manageSell27: HindiOf<typeof en> = {
  titleMyPicks: 'मेरी पसंद',
  subSelling0: 'बिक्री · {0}',
  labelAdd: 'जोड़ें',
  purposeProductsYouRecommend: 'आपके सुझाए प्रोडक्ट, और उनसे हुई कमाई।',
  statClicks: 'क्लिक',
  statEarned0: '{0} दिन की कमाई',
  statPicks: 'पसंद',
  noteEveryPickShows: 'हर पसंद पर सदस्यों को दिखता है कि उसके लिंक से आपकी कमाई हो सकती है।',
};
