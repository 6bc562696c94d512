import type { challenges as en } from '../en/challenges';

export const challenges: typeof en = {
  title: 'चैलेंज',
  purpose: 'कुछ दिन तक ग्रुप का रोज़ का काम।',
  add: 'नया चैलेंज',
  none: 'अभी कोई चैलेंज नहीं',
  noneBody: 'एक ग्रुप, शुरुआत और दिनों की संख्या चुनें।',
  draft: 'ड्राफ़्ट',
  running: 'चल रहा है',
  soon: 'आने वाला',
  draftMeta: (date, days) => `${date} से शुरू · ${days} दिन`,
  runningMeta: (today, days, people, group) => `दिन ${today} / ${days} · ${people} शामिल · ${group}`,
  soonMeta: (date, people, group) => `${date} से शुरू · अब तक ${people} · ${group}`,
  checkinsN: (count) => `आज ${count} चेक-इन`,
  end: 'ख़त्म करें',
};
