/*
 * Turns the short notation of ToldProgram into the full stored programs of a demo community. The
 * plans told here and those of demoPlanList stand in one record by community handle, and programOf
 * expands each entry of the handle that is asked for. It builds the days first, because the ticks
 * of each run are read off them, then lays the told fields over the defaults. Runs are told by the
 * day that they are on, and their start is counted back from today.
 */
import { demoId } from '../frame/ids';
import { demoProductId } from '../market/demoProductList';
import { moment } from '../world/clock';
import { personId } from '../world/people';
import { pictureKey } from '../world/pictures';
import { inDays } from '../frame/indiaDays';
import type { StoredDay, StoredProgram } from './storedPrograms';
import { tickOf } from './tickOf';
import { demoPlanList } from './demoPlanList';
import type { ToldProgram } from './ToldProgram';

/**
 * The length of a preview day is summed from seconds times sets in programRow, while detail is
 * only text. The two have to be changed together: 5 min is 300.
 */
const warmUp = { title: 'Brisk walk', detail: '5 min', seconds: 300 };
/**
 * Both the running days and the plan for the hips use this, so a change shows in each.
 */
const stretch = { title: 'Calf and hip stretch', detail: '3 min', seconds: 180 };
/**
 * Without seconds, this adds nothing to the length of a preview day.
 */
const squats = { title: 'Squats', detail: '3 × 12', sets: 3, reps: 12, note: 'Knees follow the toes.' };

/**
 * The spread comes first, so a handle that is also written below it replaces the whole list from
 * demoPlanList. The two lists are not joined.
 */
const TOLD: Record<string, ToldProgram[]> = {
  ...demoPlanList,
  riverside: [
    {
      key: 'first 5k',
      title: 'Your first 5K',
      description: 'Twenty minutes a day for a month.',
      days: 30,
      cover: 'park-track',
      checkinWeekday: 7,
      checkinMetrics: ['weight_kg', 'energy_score'],
      weekBlocks: [
        { from: 1, to: 2, title: 'Walk and run', note: null },
        { from: 3, to: 5, title: 'Keep going', note: 'Slow is fine. Stopping is fine, too.' },
      ],
      rounds: [
        ['Easy run', [warmUp, { title: 'Run and walk', detail: '15 min', seconds: 900 }, stretch]],
        ['Strength', [squats, { title: 'Plank', detail: '3 × 30 s', sets: 3, seconds: 30 }]],
        [
          'Longer run',
          [warmUp, { title: 'Run at a talking pace', detail: '20 min', seconds: 1200 }, stretch],
        ],
      ],
      runs: [
        ['arjun', 12],
        ['shabnam', 16],
        ['dev', 6, 'stopped'],
        ['neha', 45, 'completed'],
      ],
      checkins: [
        [
          'shabnam',
          1,
          '9d 20:00',
          64.5,
          'Harder than I thought.',
          'That is week one for everybody. Keep it slow.',
        ],
        ['arjun', 1, '5d 21:00', 78.2, 'Shins are a little sore.', 'Shorter steps, and take the soft path.'],
        ['shabnam', 2, '2d 20:30', 64, 'Ran ten minutes without a stop!'],
      ],
    },
    {
      key: 'plate',
      title: 'A runner’s plate',
      kind: 'meal',
      description: 'Two weeks of home food that carries you.',
      days: 14,
      cover: 'tea-stop',
      rounds: [
        [
          'A running day',
          [
            { title: 'Poha with peanuts', detail: '1 bowl', part: 'Breakfast', swaps: ['Upma', 'Two idlis'] },
            { title: 'Dal, rice and a green vegetable', part: 'Lunch', swaps: ['Rajma and roti'] },
            { title: 'Khichdi with curd', part: 'Dinner' },
          ],
        ],
      ],
      runs: [['neha', 3]],
    },
    {
      key: 'sub 60',
      title: '10K under an hour',
      description: 'Six weeks of intervals and patience.',
      days: 42,
      cover: 'runners-bridge',
      productId: demoProductId('riverside', 'sub-60'),
      sellPricePaise: 69900,
      mondayStart: true,
      weekBlocks: [
        'Find your pace',
        'Shorter rests',
        'A first hill',
        'Longer intervals',
        'Race pace',
        'Rest, then run it',
      ].map((title, at) => ({ from: at + 1, to: at + 1, title, note: null })),
      rounds: [
        ['Intervals', [warmUp, { title: '400 m fast', detail: '6 times', sets: 6, seconds: 130 }, stretch]],
        ['Rest', []],
      ],
    },
    {
      key: 'mobility',
      title: 'Five minutes for the hips',
      kind: 'practice',
      days: 7,
      publishedAt: null,
      rounds: [['Hips', [stretch]]],
    },
  ],
};

/**
 * What is named here has to be turned into its stored form; the rest stays in told and is copied
 * as it is. The key is not stored, but the ids are made from it, so another key means other ids.
 */
function programOf(
  handle: string,
  { key, days, cover, rounds, runs = [], checkins = [], ...told }: ToldProgram,
): StoredProgram {
  const dayList = Array.from({ length: days }, (_, at): StoredDay => {
    // With three rounds, at 0, 1, 2 and 3 give rounds 0, 1, 2 and 0, so day 4 repeats day 1. At
    // least one round is needed, or there is nothing to take apart here and it throws.
    const [title, items] = rounds[at % rounds.length]!;
    // Spread before the item, so that what is told wins and what is left out is null.
    const plain = { detail: null, note: null, mediaId: null };
    return {
      day: at + 1,
      title,
      tip: null,
      freePreview: at === 0 && !!told.productId,
      items: items.map((item, idx) => ({
        idx,
        ...plain,
        ...item,
        id: demoId(`item ${handle} ${key} ${at} ${idx}`),
      })),
    };
  });
  // For day 12 this takes slice(0, 11), which is days 1 to 11. Without the Math.max, a run told as
  // -2 would take slice(0, -3), all but the last three days, instead of none. Day 45 of 30 simply
  // gets all 30.
  const ticksBefore = (onDay: number) =>
    dayList
      .slice(0, Math.max(0, onDay - 1))
      .flatMap(({ day, items }) => items.map(({ idx }) => tickOf(day, idx)));
  // The order matters: defaults, then told, then what is derived. A told null wins over a default,
  // which keeps the plan for the hips unpublished. A run on day 12 starts at inDays(-11), and one
  // on day 45 of 30 is completed at moment('15d'). Check-ins take the start of their author's run,
  // because hasSent matches them by it; an author without a run counts as being on day 1.
  return {
    id: demoId(`program ${handle} ${key}`),
    kind: 'workout',
    description: null,
    details: null,
    condition: null,
    checkinWeekday: null,
    checkinMetrics: [],
    weekBlocks: [],
    weekPattern: [],
    mondayStart: false,
    productId: null,
    sellPricePaise: null,
    publishedAt: moment('60d'),
    createdAt: moment('62d'),
    coverKey: cover ? pictureKey(`scenes/${cover}`) : null,
    coachDietitian: false,
    ...told,
    dayList,
    runs: new Map(
      runs.map(([who, onDay, end]) => [
        personId(who),
        {
          startedOn: inDays(1 - onDay),
          completedAt: end === 'completed' ? moment(`${onDay - days}d`) : null,
          stoppedAt: end === 'stopped' ? moment('1h') : null,
          ticks: new Set(ticksBefore(onDay)),
        },
      ]),
    ),
    ratings: new Map(
      runs.flatMap(([who, onDay, end]) => {
        // Only a completed run leaves a rating, dated like its completion; the empty list adds no
        // entry.
        if (end !== 'completed') return [];
        const note = 'I never thought that I would like mornings.';
        return [[personId(who), { stars: 5, note, showName: true, at: moment(`${onDay - days}d`) }]];
      }),
    ),
    laterDays: [],
    checkins: checkins.map(([who, week, at, weightKg, note, coachReply]) => ({
      id: demoId(`checkin ${key} ${who} ${week}`),
      personId: personId(who),
      startedOn: inDays(1 - (runs.find(([runner]) => runner === who)?.[1] ?? 1)),
      week,
      metrics: { weight_kg: weightKg, energy_score: week + 2 },
      mood: week + 2,
      note,
      photos: [],
      createdAt: moment(at),
      coachReply,
    })),
  };
}

/**
 * Each call builds new days, runs and ratings, but lists copied through told, such as weekBlocks,
 * are shared between calls: replace them, do not change them in place.
 */
export const demoPrograms = (handle: string) => (TOLD[handle] ?? []).map((told) => programOf(handle, told));
