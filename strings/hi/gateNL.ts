import type { gateNL as en } from '../en/gateNL';
import type { HindiOf } from '../HindiOf';

export const gateNL: HindiOf<typeof en> = {
  title: (community) => (community ? `इसे देखने के लिए ${community} से जुड़ें` : 'इसे देखने के लिए जुड़ें'),
  body: 'यह पेज सदस्यों के लिए है। जुड़ना मुफ़्त है, जब तक कीमत न लिखी हो।',
  seeCommunity: 'कम्युनिटी देखें',
  groupOnly: 'इसे सिर्फ़ इस ग्रुप के मेंबर देख सकते हैं।',
  seeGroup: 'ग्रुप देखें',
  failedTitle: 'यह पेज लोड नहीं हुआ',
  failedBody: 'अपना कनेक्शन देखें और फिर से कोशिश करें।',
  offlineTitle: 'आप ऑफ़लाइन हैं',
  offlineBody: 'यह इस फ़ोन पर सेव नहीं था। ऑनलाइन होते ही खुल जाएगा।',
};
