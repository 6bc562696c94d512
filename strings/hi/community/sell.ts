import type * as en from '../../en/community/sell';
import type { HindiOf } from '../../HindiOf';
import { order, orders, returns } from './sellOrders';

export const sell: HindiOf<typeof en.sell> = {
  orders,
  order,
  returns,
  payoutHoldMeta: (date) =>
    date
      ? `पार्सल लौटकर रिफ़ंड होने पर, या ${date} को वापसी बंद होने पर पेआउट होगा`
      : 'पार्सल लौटकर रिफ़ंड होने पर, या वापसी बंद होने पर पेआउट होगा',
  cancelAllBody: (count, amount) =>
    count
      ? `सभी ${count} लोगों को ${amount} का पूरा रिफ़ंड मिलेगा, जो आपके अगले पेआउट से कटेगा। उन्हें अलर्ट मिलेगा। यह वापस नहीं होगा।`
      : 'अभी किसी ने बुक नहीं किया, इसलिए कोई पैसा नहीं जाएगा। यह वापस नहीं होगा।',
};

export const picks: HindiOf<typeof en.picks> = {
  purpose: (name) => `${name || 'क्रिएटर'} की पसंद की चीज़ें, जो उनके काम आती हैं।`,
  title: (name) => (name ? `${name} की पसंद` : 'पसंद'),
  all: 'सभी',
  fromLooks: 'लुक्स में से',
  none: 'अभी कुछ नहीं सुझाया गया',
  noneBody: (name) => `${name || 'क्रिएटर'} की सुझाई चीज़ें यहाँ दिखेंगी।`,
};

export const archivedGroup: HindiOf<typeof en.archivedGroup> = {
  unarchiveBody: (members) =>
    members
      ? `इसमें जो ${members} मेंबर थे, उन्हें यह चैट में पुराने मैसेज के साथ फिर दिखेगा।`
      : 'यह पुराने मैसेज के साथ चैट में फिर दिखेगा।',
};
