import type { nicheShop as en } from '../../en/nicheB/nicheShop';
import type { HindiOf } from '../../HindiOf';

export const nicheShop: HindiOf<typeof en> = {
  digital: 'डिजिटल',
  physical: 'डिलीवरी वाले',
  digitalOnly: 'डिजिटल',
  digitalLine: (kind) => `डिजिटल · ${kind}`,
  sizeDays: (sizes, days) => `${sizes} · ${days} दिन में रवाना`,
  purpose: {
    health_nutrition: (name) => `${name} के डाइट प्लान और रसोई का सामान।`,
    beauty: (name) => `${name} के रोज़ के काम आने वाले किट और गाइड।`,
    arts_crafts: (name) => `${name} के पैटर्न, किट और हाथ से बनी चीज़ें।`,
    parenting_kids: (name) => `खेलने और सीखने की चीज़ें, ${name} की पसंद से।`,
    business: (name) => `${name} के अपने काम के टेम्पलेट और टूल।`,
    other: (name) => `${name} की बनाई और चुनी हुई चीज़ें।`,
  },
};
