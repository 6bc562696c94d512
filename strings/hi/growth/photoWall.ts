import type * as en from '../../en/growth/photoWall';
import type { HindiOf } from '../../HindiOf';

export const photoWall: HindiOf<typeof en.photoWall> = {
  title: 'सदस्यों की फ़ोटो',
  wayIn: 'देखें, या अपनी फ़ोटो पोस्ट करें',
  group: 'ग्रुप',
  waiting: 'इंतज़ार में',
  approved: 'मंज़ूर',
  picks: 'पसंदीदा',
  pick: 'पसंदीदा',
  noneWaiting: 'कोई फ़ोटो इंतज़ार में नहीं',
  none: 'अभी कोई फ़ोटो पोस्ट नहीं',
  noneBody: 'चैट में भेजी गई फ़ोटो चैट में ही रहती हैं।',
  noGroup: 'अभी कोई ग्रुप नहीं',
  noGroupBody: 'किसी ग्रुप से जुड़ें, उसकी फ़ोटो यहाँ दिखेंगी।',
  add: 'फ़ोटो पोस्ट करें',
};
