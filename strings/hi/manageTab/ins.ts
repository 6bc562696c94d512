import type { ins as en } from '../../en/manageTab/ins';
import type { HindiOf } from '../../HindiOf';

export const ins: HindiOf<typeof en> = {
  ai: {
    ready: 'आपके हफ़्ते का सार तैयार है',
    readIt: 'हफ़्ते का सार पढ़ें',
    quietTitle: 'शांत हफ़्ता',
    readyAsked: (count, topic) => `${count} मेंबर ने “${topic}” के बारे में पूछा`,
    readyQuiet: 'किसी ने पोस्ट नहीं की। बातचीत शुरू करने का एक आइडिया देखें।',
    readyBody: (mood) => `माहौल: ${mood}। देखें कि आगे क्या पोस्ट करें।`,
  },
};
