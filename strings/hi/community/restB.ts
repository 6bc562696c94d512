import type { restB as en } from '../../en/community/restB';
import { grouped } from '../../grouped';
import type { HindiOf } from '../../HindiOf';

export const restB: HindiOf<typeof en> = {
  opensLine: (physical) => (physical ? 'किट कूरियर से आएगी। प्रोग्राम यहीं ऐप में मिलेगा।' : 'सब कुछ यहीं ऐप में मिलेगा।'),
  whatOpens: 'इसमें क्या मिलेगा',
  programMeta: 'रोज़ का प्लान, यहीं ऐप में',
  lookInside: 'एक झलक',
  dayTitle: (day, title) => (title ? `दिन ${day} · ${title}` : `दिन ${day}`),
  dayItems: (count) => `${count} काम`,
  moreDays: (count) => `और ${count} दिन`,
  buyFor: (price) => `${price} में ख़रीदें`,
  entries: (count) => `${grouped(count)} एंट्री`,
};
