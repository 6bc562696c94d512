import { horoscope } from './compose/horoscope';
import { areaNotes } from './nicheB/areaNotes';

export const horoscopeForm = {
  ...horoscope,
  ...areaNotes,
  title: 'New horoscope',
  purpose: 'One post for all 12 signs. Each member reads their own.',
  day: 'For',
  days: { today: 'Today', tomorrow: 'Tomorrow', week: 'Week', month: 'Month' },
  copyLast: 'Start from the last one',
  restored: 'Your draft is back.',
  startOver: 'Start over',
  startOverAsk: 'Start over?',
  startOverBody: 'What is written for the signs is deleted.',
  written: (count: number) => `${count} of 12 signs written`,
  writeOne: 'Write at least one sign.',
  post: 'Post',
  posted: 'Horoscope posted',
  planned: 'It goes out at 6 am',
};
