import type { NicheKey } from '@/contract/niche';
import type { HueKey } from '@/kit/theme/hues';

type Entry = readonly [
  name: string,
  handle: string,
  hue: HueKey,
  niche: NicheKey,
  stem: string,
  creator: string,
  average: number,
  ratings: number,
];

export const SAMPLE_COMMUNITIES = {
  stars: ['Star Diary', 'stardiary', 'blue', 'spiritual_astrology', 'stars', 'Nandini Rao', 4.9, 212],
  tarot: ['Three Cards', 'threecards', 'pink', 'spiritual_astrology', 'tarot', 'Zoya Mirza', 4.8, 96],
  vastu: ['North Door', 'northdoor', 'orange', 'spiritual_astrology', 'vastu', 'Mohan Iyer', 4.6, 41],
  raga: ['Evening Raga', 'eveningraga', 'pink', 'music_dance', 'raga', 'Kaveri Das', 5, 58],
  jobs: ['First Offer', 'firstoffer', 'blue', 'careers', 'jobs', 'Tarun Sethi', 4.7, 130],
  code: ['Small Commits', 'smallcommits', 'teal', 'coding_skills', 'code', 'Ira Menon', 4.9, 77],
  money: ['Slow Money', 'slowmoney', 'green', 'trading_finance', 'money', 'Jatin Shah', 4.6, 184],
  hills: ['Two Ridges', 'tworidges', 'teal', 'travel', 'hills', 'Pema Negi', 4.8, 63],
  clay: ['Wet Clay', 'wetclay', 'orange', 'arts_crafts', 'clay', 'Ruhi Bose', 5, 29],
  phones: ['Pocket Tests', 'pockettests', 'blue', 'gadgets_tech', 'phones', 'Sameer Wagh', 4.7, 150],
  looms: ['Loom Days', 'loomdays', 'pink', 'lifestyle_fashion', 'looms', 'Tara Gill', 4.8, 88],
  squad: ['Last Circle', 'lastcircle', 'blue', 'gaming', 'squad', 'Yash Borkar', 4.6, 240],
  yoga: ['Roof Yoga', 'roofyoga', 'green', 'fitness', 'yoga', 'Asha Pillai', 4.9, 305],
  exams: ['Margin Notes', 'marginnotes', 'blue', 'exam_prep', 'exams', 'Naveen Jha', 4.8, 171],
} as const satisfies Record<string, Entry>;

export type SampleWord = keyof typeof SAMPLE_COMMUNITIES;

export function sampleOwners(word: SampleWord) {
  const [name, handle, theme, niche, stem, creator, average, count] = SAMPLE_COMMUNITIES[word];
  return {
    creator: {
      id: `cr-${word}`,
      name: creator,
      handle: null,
      avatarKey: `/wo-fixtures/${stem}-creator.webp`,
      rating: { average, count },
    },
    community: {
      id: `cm-${word}`,
      handle,
      name,
      avatarKey: `/wo-fixtures/${stem}-logo.webp`,
      coverKey: null,
      theme,
      niche,
      joined: false,
    },
  };
}
