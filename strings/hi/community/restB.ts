import type { restB as en } from '../../en/community/restB';
import { grouped } from '../../grouped';
import type { HindiOf } from '../../HindiOf';

export const restB: HindiOf<typeof en> = {
  opensLine: (physical) =>
    physical ? 'किट कूरियर से आएगी। प्रोग्राम पेमेंट होते ही खुल जाएगा।' : 'पेमेंट होते ही सब खुल जाएगा।',
  whatOpens: 'इसमें क्या मिलेगा',
  programMeta: 'पेमेंट होते ही खुलेगा',
  lookInside: 'एक झलक',
  dayTitle: (day, title) => (title ? `दिन ${day} · ${title}` : `दिन ${day}`),
  dayItems: (count) => `${count} काम`,
  moreDays: (count) => `और ${count} दिन`,
  buyFor: (price) => `${price} में ख़रीदें`,
  entries: (count) => `${grouped(count)} एंट्री`,
};
