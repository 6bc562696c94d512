import { indiaDate } from '@/contract/agreed/indiaDates';
import type { HoroscopePayload } from '@/contract/nichePosts';

import { moment } from '../clock';
import type { DemoPost } from './DemoCommunity';

type Variants = HoroscopePayload['variants'];

const TODAY: Variants = {
  aries: 'Start with the hardest call. By noon people are kinder than you expect.',
  taurus: 'A small saving shows itself. Cook at home and enjoy it.',
  gemini: 'Two plans, one afternoon. Choose the one that has a friend in it.',
  cancer: 'Someone at home wants to be asked twice. Ask twice.',
  leo: 'Your work gets noticed today. Say thank you, and leave the speech for another day.',
  virgo: 'The list is long enough. Finish three things and close the notebook.',
  libra: 'A fair no is better than a tired yes. The evening is light.',
  scorpio: 'An old message deserves an answer. Keep it short and warm.',
  sagittarius: 'Take the longer road home. A good idea is waiting on it.',
  capricorn: 'Slow work holds. Check the numbers once more before you sign.',
  aquarius: 'Your odd idea is the useful one. Tell one person who listens.',
  pisces: 'Rest counts as work today. Sleep before you decide.',
};

const YESTERDAY: Variants = {
  aries: 'Count to ten before you reply. Then reply to half of it.',
  taurus: 'Mend the thing instead of replacing it.',
  gemini: 'A good day for letters, forms and first lessons.',
  cancer: 'Eat with someone. The rest sorts itself out.',
  leo: 'Let another person lead for an hour. You will learn something.',
  virgo: 'Good enough is good enough until evening.',
  libra: 'Clear one shelf, and one misunderstanding.',
  scorpio: 'Keep the plan to yourself for one more day.',
  sagittarius: 'Promise less than you feel like promising.',
  capricorn: 'An elder has the shortcut. Ring them.',
  aquarius: 'Put the phone in another room and see what comes.',
  pisces: 'Music helps more than advice.',
};

const WEEK: Variants = {
  aries: 'A quick start and a slow middle. Keep Thursday free.',
  taurus: 'Money talks go well in the second half.',
  gemini: 'A week of short trips and long conversations.',
  cancer: 'Home needs you early on; work can have you later.',
  leo: 'A week to finish what you began in front of everyone.',
  virgo: 'One new habit is plenty. Make it a morning one.',
  libra: 'A partnership finds its balance again.',
  scorpio: 'What you have been studying quietly starts to pay.',
  sagittarius: 'Plan the journey now, and book it next week.',
  capricorn: 'More duty, and more thanks for it.',
  aquarius: 'Friends bring the best news of the week.',
  pisces: 'Write your dreams down. One of them is a plan.',
};

function horoscope(at: string, fields: Omit<HoroscopePayload, 'type' | 'date'>, key?: string): DemoPost {
  return {
    key,
    by: 'harpreet',
    at,
    kind: 'horoscope',
    // Dated when a world is made, as the post's time is: that may be a day after this file was loaded.
    get payload() {
      const date = indiaDate(Date.parse(moment(at)));
      return { type: 'horoscope', date, ...fields };
    },
    namaste: 11,
  };
}

export const horoscopePosts: DemoPost[] = [
  horoscope('3d 06:00', { period: 'week', variants: WEEK }),
  horoscope('1d 06:00', { variants: YESTERDAY }),
  horoscope(
    '0d 00:00',
    {
      variants: TODAY,
      details: {
        aries: { colour: 'Red', number: 0 },
        leo: {
          colour: 'Saffron',
          number: 7,
          bestTime: '4 to 6 pm',
          career: 5,
          money: 3,
          love: 4,
          health: 2,
          notes: {
            career: 'Ask for the thing you have been putting off.',
            health: 'Water first, tea second.',
          },
        },
      },
    },
    'taara today',
  ),
];
