import { offerPost } from './cardPosts/itemPosts';
import { contentManager } from './contentManager';
import type { DemoCommunity } from './DemoCommunity';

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
        {
          key: 'nanhe pouring',
          by: 'shabnam',
          at: '2d 10:00',
          text: 'Pouring rice',
          payload: {
            type: 'activity',
            title: 'Pouring rice',
            ageBand: '1 to 3 yrs',
            minutes: 10,
            builds: 'A steady hand',
            materials: [
              { name: 'Two steel cups' },
              { name: 'A handful of rice' },
              { name: 'A tray', note: 'It catches most of it' },
            ],
            steps: [
              { text: 'Pour once, slowly', note: 'Say nothing: they watch your hands' },
              { text: 'Hand over the cups' },
            ],
            safety: 'Raw rice is not for eating or for noses. Stay beside them.',
          },
          love: 19,
        },
        {
          key: 'nanhe boat',
          by: 'shabnam',
          at: '3h',
          text: 'The paper boat',
          payload: {
            type: 'activity',
            title: 'The paper boat',
            ageBand: '4 to 6 yrs',
            minutes: 20,
            builds: 'Fine motor skills',
            materials: [
              { name: 'Paper', note: 'Old newspaper will do' },
              { name: 'Crayons', note: 'Wax keeps the water out' },
              { name: 'A bucket of water' },
            ],
            steps: [
              { text: 'Colour one side of the paper' },
              { text: 'Fold the boat together', note: 'You fold, they press the edges' },
              { text: 'Float it', note: 'Guess first how many peas it can carry' },
            ],
            safety: 'Never leave a child alone with a full bucket. Empty it when you are done.',
          },
          love: 23,
        },
      ],
    },
    {
      key: 'everyone',
      name: 'Parents’ bench',
      type: 'public',
      posts: [
        offerPost('shabnam', '4d 11:00', ['product', 'market product nanhe rainy-day', 'The rainy day box']),
        { by: 'imran', at: '1d 20:40', text: 'She asked why the moon follows our scooter. Help.', love: 11 },
        { by: 'neha', at: '1d 20:46', text: 'Tell her it likes her. Physics can wait a year.', love: 16 },
      ],
    },
  ],
};
