import type * as en from '../../en/manageTab/places';
import { grouped } from '../../grouped';
import type { HindiOf } from '../../HindiOf';

export const subscriber: HindiOf<typeof en.subscriber> = {
  failingMeans: (days) =>
    days === null
      ? 'का मतलब है कि उनका पिछला रिन्यूअल भुगतान नहीं हुआ।'
      : `का मतलब है कि उनका पिछला रिन्यूअल भुगतान अस्वीकार हुआ। ${days} दिन और पहुँच रहेगी, फिर वे फ़्री पर आ जाएँगे।`,
};

export const memberPhotos: HindiOf<typeof en.memberPhotos> = {
  purpose: (community) =>
    `${community ? `${community} में ` : ''}सदस्यों की भेजी फ़ोटो। दूसरों को दिखने से पहले आप हर एक मंज़ूर करते हैं।`,
};

export const reelIdeas: HindiOf<typeof en.reelIdeas> = {
  tryWhy: (count) =>
    count
      ? `इस हफ़्ते ${count} बार पूछा गया। रील उन लोगों तक भी पहुँचती है जो अभी जुड़े नहीं हैं।`
      : 'रील उन लोगों तक भी पहुँचती है जो अभी जुड़े नहीं हैं।',
};
import { intakeTool } from './intakeTool';

export const intake: HindiOf<typeof en.intake> = {
  ...intakeTool,
  removeBody: (answers) =>
    answers
      ? `नई बुकिंग में यह नहीं पूछा जाएगा। आपके पास जो ${answers} जवाब हैं, वे रहेंगे।`
      : 'नई बुकिंग में यह नहीं पूछा जाएगा।',
};

export const groupPick: HindiOf<typeof en.groupPick> = {
  pickMeta: (type, price, members, posters) => {
    const count = grouped(members);
    if (type === 'premium' && price) return `पेड · ${price}/महीना · ${count}`;
    if (type === 'broadcast') return posters ? `चैनल · सिर्फ़ ${posters} पोस्ट कर सकते हैं` : `चैनल · ${count}`;
    return `${type === 'private' ? 'पूछकर जुड़ें' : 'सब चैट कर सकते हैं'} · ${count}`;
  },
};
