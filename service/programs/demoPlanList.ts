/*
 * Holds the diet plans and routines of two demo communities, keyed by community handle and written
 * in the short form of ToldProgram. The record is spread into the one in demoPrograms.ts, where
 * programOf expands each entry to a full program. Days are not written out: a plan with a single
 * round has the same items on each day. What an entry leaves out takes the default there, and
 * since the default kind is a workout, each entry here names its own.
 */
import { demoProductId } from '../market/demoProductList';
import { moment } from '../world/clock';
import type { ToldProgram } from './ToldProgram';

/**
 * The routines below share these two, so that the items of one part of the day carry exactly the
 * same text.
 */
const [MORNING, EVENING] = ['Morning', 'Evening'];
/**
 * It has no part yet, because the same step comes twice a day: each use spreads it and adds its
 * own part.
 */
const cleanser = { title: 'Cleanser', detail: 'A pea-sized drop' };
/**
 * Used in the morning alone, so the part is already in it. The object can go into a list as it is,
 * since programOf copies each item for each day.
 */
const sunscreen = { title: 'Sunscreen', detail: 'Two fingers', part: MORNING };

/** Diet plans and routines, for the communities whose members find them as a catalogue. */
export const demoPlanList: Record<string, ToldProgram[]> = {
  halka: [
    {
      key: 'dal roti',
      title: 'Dal, roti, done',
      kind: 'meal',
      description: 'Fourteen days of food that your kitchen knows.',
      days: 14,
      checkinWeekday: 7,
      checkinMetrics: ['weight_kg'],
      coachDietitian: true,
      rounds: [
        [
          'Plain day',
          [
            {
              title: 'Moong chilla',
              detail: '8 am · 2 pieces',
              part: 'Breakfast',
              swaps: ['Oats upma', 'Two idlis'],
            },
            {
              title: 'Dal, roti and salad',
              detail: '1 pm · 2 rotis',
              part: 'Lunch',
              swaps: ['Rajma and rice'],
            },
            { title: 'Khichdi with curd', detail: '8 pm · 1 bowl', part: 'Dinner' },
          ],
        ],
      ],
      runs: [['farhan', 5]],
    },
    {
      key: 'pcos',
      title: 'Eating well with PCOS',
      kind: 'meal',
      description: 'Four weeks, no banned foods.',
      condition: 'PCOS',
      days: 28,
      coachDietitian: true,
      productId: demoProductId('halka', 'pcos'),
      publishedAt: moment('30d'),
      rounds: [['Steady day', [{ title: 'Ragi dosa', detail: '8 am', part: 'Breakfast' }]]],
    },
    {
      key: 'water',
      title: 'A week of water',
      kind: 'meal',
      days: 7,
      publishedAt: moment('12d'),
      rounds: [['Eight glasses', [{ title: 'A glass before tea', part: 'Breakfast' }]]],
      runs: [['farhan', 9, 'completed']],
    },
  ],
  subah: [
    {
      key: 'three steps',
      title: 'Three steps, twice a day',
      kind: 'practice',
      description: 'For skin that lives in a city.\nNothing here costs more than a lunch.',
      days: 28,
      rounds: [
        [
          'Every day',
          [
            { ...cleanser, part: MORNING },
            { title: 'Moisturiser', part: MORNING },
            sunscreen,
            { ...cleanser, part: EVENING },
            { title: 'Night cream', part: EVENING },
          ],
        ],
      ],
      runs: [['farhan', 9]],
    },
    {
      key: 'monsoon',
      title: 'Hair in the monsoon',
      kind: 'practice',
      description: 'Two weeks against the frizz.',
      days: 14,
      productId: demoProductId('subah', 'monsoon'),
      rounds: [['Oil and wait', [{ title: 'Warm oil', detail: '10 min', seconds: 600, part: EVENING }]]],
    },
    {
      key: 'lips',
      title: 'Seven days for dry lips',
      kind: 'practice',
      description: 'One tin, one minute.',
      days: 7,
      publishedAt: moment('9d'),
      rounds: [['Balm', [{ title: 'Balm', part: EVENING }]]],
      runs: [['farhan', -2]],
    },
  ],
};
