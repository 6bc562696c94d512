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
  phoneTitle: 'अपना नंबर शेयर करें?',
  phoneBody: 'आपको फ़ोन करने के लिए क्रिएटर को यह चाहिए। और कोई इसे नहीं देखता।',
  phoneShare: 'शेयर करें',
  phoneShared: (phone) => `आपका नंबर ${phone} क्रिएटर के साथ शेयर है।`,
  phoneStop: 'शेयर करना बंद करें',
  done: 'हो गया',
};
