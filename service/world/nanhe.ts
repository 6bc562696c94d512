import { contentManager } from './contentManager';
import type { DemoCommunity } from './demo';

/** Parents of small children. */
export const nanhe: DemoCommunity = {
  handle: 'nanhe',
  name: 'Nanhe Kadam',
  niche: 'parenting_kids',
  theme: 'teal',
  description: 'Things to do with small children, from what is already in the kitchen.',
  rules: 'No photos of other people’s children.\nEvery child has their own pace: no comparing.',
  creator: 'shabnam',
  members: ['sunita', 'meera', 'farhan', 'neha', 'imran'],
  quiet: 28,
  team: contentManager,
  since: '70d',
  groups: [
    {
      key: 'activities',
      name: 'Things to do',
      description: 'Twenty minutes, no screen.',
      type: 'broadcast',
      posts: [
        {
          by: 'shabnam',
          at: '10d 10:00',
          text: 'Nothing here needs a shop. If it needs a mop afterwards, I will say so.',
          love: 15,
        },
      ],
    },
    {
      key: 'everyone',
      name: 'Parents’ bench',
      type: 'public',
      posts: [
        { by: 'imran', at: '1d 20:40', text: 'She asked why the moon follows our scooter. Help.', love: 11 },
        { by: 'neha', at: '1d 20:46', text: 'Tell her it likes her. Physics can wait a year.', love: 16 },
      ],
    },
  ],
};
