import type { challenge as en } from '../../en/growth/challenge';
import type { HindiOf } from '../../HindiOf';

export const challenge: HindiOf<typeof en> = {
  notStarted: (date) => `${date} से शुरू`,
  ended: 'ख़त्म हो गया',
  progress: (today, days, people) => `दिन ${today} / ${days} · ${people} शामिल`,
  streak: (days) => `लगातार ${days} दिन`,
  status: { upcoming: 'आने वाला', draft: 'ड्राफ़्ट', published: 'लाइव', ended: 'ख़त्म' },
  certNoneBody: (name) =>
    `${name ? `${name} में ` : ''}हर दिन टिक कीजिए, आपका सर्टिफ़िकेट यहाँ शेयर के लिए तैयार दिखेगा।`,
};
