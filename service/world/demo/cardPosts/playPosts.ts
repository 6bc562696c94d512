import { demoId } from '../../../frame/ids';
import type { DemoPost } from '../DemoCommunity';
import type { CastName } from '../../people';
import type { CardPosts } from './CardPosts';

const giveaway = (key: string, at: string, title: string, text?: string): DemoPost => ({
  key: `giveaway ${key}`,
  by: 'meera',
  at,
  text,
  payload: { title, giveawayId: demoId(`giveaway riverside ${key}`) },
});

const photo = (
  by: CastName,
  at: string,
  scene: string,
  caption: string,
  love: number,
  pick = false,
): DemoPost => ({
  by,
  at,
  text: caption,
  kind: 'photo',
  payload: { type: 'photo', caption, pick, approved: true },
  pictures: [`scenes/${scene}`],
  love,
});

/** Giveaways, photos of members, and polls. */
export const playPosts: CardPosts = {
  stall: [
    giveaway('bibs', '120d 09:00', 'Three bibs for the City Half'),
    {
      by: 'meera',
      at: '115d 09:00',
      text: 'Three bibs for the City Half — winners: three of you. Drawn fairly by the app.',
      payload: { giveawayId: demoId('giveaway riverside bibs') },
      love: 18,
    },
    giveaway('socks', '112d 09:00', 'Socks for a year'),
    giveaway('route', '112d 09:10', 'Name our new route'),
    giveaway('bottle', '112d 09:20', 'A bottle for the summer'),
    giveaway('cap', '112d 09:30', 'Win a club cap', 'Three caps came without a price tag.'),
    {
      by: 'meera',
      at: '111d 21:01',
      text: 'Socks for a year — winners: one of you. Drawn fairly by the app.',
      payload: { giveawayId: demoId('giveaway riverside socks') },
    },
    photo('arjun', '110d 06:10', 'park-track', 'Nobody here yet. Good.', 14),
    photo('neha', '110d 06:40', 'runners-bridge', 'The second bridge, before the trucks', 31, true),
    photo('lakshmi', '110d 07:20', 'tea-stop', 'The real finish line', 22),
    {
      key: 'poll quiz',
      by: 'meera',
      at: '110d 08:00',
      poll: {
        question: 'How long is a half marathon?',
        options: ['21.1 km', '20 km', '24.2 km'],
        votes: [14, 3, 2],
        correctOption: 0,
      },
    },
    {
      key: 'poll tea',
      by: 'meera',
      at: '110d 08:10',
      poll: { question: 'Tea or coffee?', options: ['Tea', 'Coffee'], votes: [3, 5], anonymous: false },
    },
  ],
  board: [
    {
      by: 'meera',
      at: '145d 08:00',
      poll: {
        question: 'What should the club spend its savings on?',
        options: [
          'A water station at the second bridge',
          'A physio on the first Sunday of each month',
          'Lamps',
        ],
        votes: [12, 19, 4],
        multiple: true,
        anonymous: false,
      },
    },
  ],
};

/** For Chalk's channel. */
export const testPosts: DemoPost[] = [
  {
    by: 'meera',
    at: '9d 07:00',
    payload: { title: 'Fractions and decimals', quiz: { testId: demoId('test chalk fractions') } },
  },
  {
    by: 'meera',
    at: '8d 07:00',
    payload: { title: 'What is 15% of 60?', quiz: { testId: demoId('test chalk quiz') } },
  },
];
