import { grouped } from '../grouped';
import type { insights as en } from '../en/insights';
import type { HindiOf } from '../HindiOf';

export const insights: HindiOf<typeof en> = {
  title: 'इनसाइट',
  purpose: 'लोग आपकी कम्युनिटी तक कैसे पहुँचते हैं, और कौन रुकता है।',
  period: 'कितने दिन',
  periods: { 7: '7 दिन', 30: '30 दिन', 90: '90 दिन', 365: 'साल' },
  membersTitle: 'सदस्य',
  trend: (from, to) => `${from} से ${to} सदस्य`,
  funnelTitle: 'नए लोगों ने क्या किया',
  steps: { joined: 'जुड़े', tookPart: 'लिखा या रिएक्ट किया', paid: 'कुछ ख़रीदा' },
  cameFrom: 'वे कहाँ से आए',
  sources: { search: 'आपके पेज से, या खोजकर', link: 'इनवाइट लिंक से', share: 'किसी के शेयर करने पर' },
  sourceMeta: (joins, paid) => `${grouped(joins)} जुड़े${paid ? ` · ${grouped(paid)} ने पैसे दिए` : ''}`,
  empty: 'इन दिनों कोई नया नहीं आया। लोगों को बुलाने के लिए अपना लिंक शेयर करें।',
  topPosts: 'सबसे पसंद की गई पोस्ट',
  reactions: (count) => `${grouped(count)} रिएक्शन`,
  kinds: { photo: 'फ़ोटो', video: 'वीडियो', audio: 'वॉइस नोट', file: 'फ़ाइल', poll: 'पोल', post: 'पोस्ट' },
  exports: 'अपने साथ ले जाएँ',
  exportsLine: 'कंप्यूटर के लिए टेबल',
  reports: { members: 'सदस्य', sales: 'बिक्री' },
  exported: (rows) => `${grouped(rows)} ${rows === 1 ? 'लाइन सेव हुई' : 'लाइनें सेव हुईं'}`,
};
