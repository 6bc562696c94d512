import type { hubLive as en } from '../en/hubLive';
import type { HindiOf } from '../HindiOf';

export const hubLive: HindiOf<typeof en> = {
  tileLive: (title) => `अभी लाइव: ${title}`,
  tileNext: (when) => `अगला: ${when}`,
  tileCount: (count) => `आगे ${count} सेशन`,
  tileEmpty: 'लाइव सेशन तय करें',
  title: 'लाइव सेशन',
  next: 'आगे क्या है',
  recent: 'हाल में हुए',
  schedule: 'सेशन तय करें',
  emptyTitle: 'अभी कोई लाइव सेशन तय नहीं',
  creatorBody: 'समय चुनें, फिर सदस्य रिमाइंडर लगा सकेंगे।',
  watch: 'अभी देखें',
  hostedBy: (name) => `${name} के साथ`,
  share: 'शेयर करें',
  ended: 'ख़त्म',
  endedTitle: 'यह सेशन ख़त्म हो चुका है',
  endedOn: (when) => `यह ${when} को ख़त्म हुआ।`,
  allSessions: 'सभी लाइव सेशन',
};
