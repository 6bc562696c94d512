import type { offline as en } from '../en/offline';
import type { HindiOf } from '../HindiOf';

export const offline: HindiOf<typeof en> = {
  cantReach: 'आप ऑफ़लाइन हैं',
  cantReachBody: 'ऑनलाइन होते ही यह अपने आप खुल जाएगा।',
  couldntLoad: 'यह नहीं खुला',
  couldntLoadBody: 'गलती आपकी नहीं है। थोड़ी देर में फिर से कोशिश करें।',
  noRight: 'आपके रोल में यह शामिल नहीं है',
  noRightBody: 'ज़रूरत हो तो क्रिएटर से इसकी इजाज़त माँगें।',
  couldntLoadMore: 'आगे का हिस्सा लोड नहीं हुआ',
};
