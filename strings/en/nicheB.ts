import { rating } from './nicheB/rating';
import { buyRows } from './nicheB/buyRows';
import { ownPlace } from './nicheB/ownPlace';
import { packTop } from './nicheB/packTop';
import { courseManage } from './nicheB/courseManage';
import { nicheShop } from './nicheB/nicheShop';
import { shopSplit } from './nicheB/shopSplit';

export const nicheB = {
  ...rating,
  ai: {
    pack: { buy: (price: string) => `Get the pack for ${price}` },
    headerWord: {
      ai_tools: 'AI tools',
      arts_crafts: 'art, craft & DIY',
      languages: 'languages',
      other: 'your community',
    },
    clinic: { composer: 'Ask about your prompt' },
    topicNote: { word: 'Topics keep it tidy.', rest: 'One for each tool works well.' },
    pickNote: { word: 'Share what works.', rest: 'Prompts and tools you use yourself.' },
  },
  channelNext: {
    shareOn: (group: string) => `Share yours in ${group}`,
    ask: 'Ask the creator',
  },
  courseManage,
  filesLocked: (count: number) =>
    count === 1
      ? 'The coach added 1 file. It opens when you pay the fee.'
      : `The coach added ${count} files. They open when you pay the fee.`,
  p25: {
    promptsAndVersions: 'Prompts and versions',
    activityChoice: 'Activity',
    reviewChoice: 'Review',
  },
  nicheShop,
  shopSplit,
  packTop,
  ownPlace,
  buyRows,
  batch: {
    free: 'Free',
    join: 'Join',
    seatsLeft: (count: number) => (count === 1 ? '1 seat left' : `${count} seats left`),
  },
  tournament: { register: 'Register', youreIn: 'You’re in' },
  mastermind: {
    title: 'Mastermind',
    apply: 'Apply',
    seats: (count: number) => (count === 1 ? '1 seat' : `${count} seats`),
    byApplication: 'by application',
  },
};
