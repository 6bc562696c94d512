import type { consult as en } from '../en/consult';
import type { HindiOf } from '../HindiOf';

export const consult: HindiOf<typeof en> = {
  tileOnline: 'अभी ऑनलाइन',
  tileOffline: 'अभी ऑफ़लाइन',
  tileCreator: (waiting) => (waiting > 0 ? `${waiting} इंतज़ार में` : 'कोई इंतज़ार में नहीं'),
  tileSetUp: 'सलाह देना शुरू करें',
  reviews: {
    tileCreator: (due) => (due > 0 ? `${due} लिखना बाकी` : 'कुछ लिखना बाकी नहीं'),
    tileSetUp: 'लिखित रिव्यू देना शुरू करें',
    tileMember: 'अपने काम का लिखित रिव्यू पाएँ',
  },
  done: 'हो गया',
};
