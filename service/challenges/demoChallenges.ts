/*
 * Builds sample challenges for a community from two tables: TOLD lists them by the community's
 * handle, DONE_IN lists check-ins by the challenge's key. The builder at the end joins the two,
 * derives the ids from the keys and hands whole StoredChallenge objects to storedChallenges.ts.
 * Days count from 1, the day of the start.
 */
import { demoId } from '../frame/ids';
import { DAY_MS } from '../frame/indiaDays';
import type { StoredCommunity } from '../world/StoredCommunity';
import { moment } from '../world/clock';
import { personId } from '../world/people';
import { blankChallenge, type StoredChallenge } from './StoredChallenge';

/** Who has walked or run on which days; today some are still on their way. */
const DONE: [who: Parameters<typeof personId>[0], days: number[], note: string | null][] = [
  ['neha', [1, 2, 3, 4, 5], 'Two rounds of the park, one of them on purpose'],
  ['rohit', [1, 2, 4, 5], 'With the dog. The dog won.'],
  ['arjun', [2, 3, 4], null],
  ['lakshmi', [1, 2, 3, 4, 5], 'Walked to the temple, took the long way'],
  ['shabnam', [3, 4], null],
];

/**
 * `group` is the key from which the group's id is derived, not the id itself. `more` overrides
 * blankChallenge, but not what the builder sets after it, such as title or days.
 */
type ToldChallenge = [
  key: string,
  group: string,
  title: string,
  starts: string,
  days: number,
  more: Partial<StoredChallenge>,
];

/** From ten days ago to a week ahead: each state that a person may meet. */
const RIVERSIDE: ToldChallenge[] = [
  ['steps', 'crew', 'Ten days by the river', '4d 00:00', 10, {}],
  [
    'first-mile',
    'first-5k',
    'Your first mile, every day',
    '+3d 00:00',
    14,
    { measure: 'minutes', dailyTarget: 15 },
  ],
  ['stretch', 'injuries', 'Stretch before bed', '+5d 00:00', 7, {}],
  ['early', 'crew', 'Up before the sun', '9d 00:00', 3, {}],
  ['hills', 'crew', 'Hills and more hills', '+20d 00:00', 21, { status: 'draft' }],
];

/**
 * As `body` is filled, correctDay rewrites the body of such a day and leaves its prompt alone.
 */
const prompt = (day: number, title: string, body: string, words: string) => ({
  day,
  title,
  body,
  checkin: 'photo',
  prompt: words,
  aiLabel: true,
});

/** A prompt a day, tried on one's own work. */
const PROMPTLY: ToldChallenge[] = [
  [
    'prompts',
    'clinic',
    'A week of small prompts',
    '2d 00:00',
    7,
    {
      checkin: 'photo',
      dayTemplates: [
        prompt(
          3,
          'Three lines instead of thirty',
          'Take the longest mail of your day.',
          'Sum this mail up in three lines: what is asked, by when, and what I should answer.',
        ),
        prompt(
          4,
          'Your week in a table',
          'Use your own calendar.',
          'Put these meetings into a table and mark those I could skip.',
        ),
      ],
    },
  ],
];

const TOLD: Partial<Record<string, ToldChallenge[]>> = { riverside: RIVERSIDE, promptly: PROMPTLY };

/**
 * Looked up by key alone: a key used in two communities would bring the same check-ins to both.
 */
const DONE_IN: Partial<Record<string, typeof DONE>> = {
  steps: DONE,
  early: [['arjun', [1, 2, 3], null]],
  prompts: [
    ['sunita', [1, 2, 3], 'It even found the date that I had missed'],
    ['meera', [1, 2], null],
    ['dev', [2], null],
  ],
};

export const demoChallenges = ({ handle, groups }: StoredCommunity): StoredChallenge[] =>
  (TOLD[handle] ?? []).flatMap(([key, groupKey, title, starts, days, more]) => {
    const group = groups.find(({ id }) => id === demoId(`group ${handle} ${groupKey}`));
    // Without its group a challenge is left out: flatMap drops the empty list.
    if (!group) return [];
    const startsAt = new Date(Date.parse(moment(starts))).toISOString();
    const id = demoId(`challenge ${handle} ${key}`);
    // The note goes with the last listed day only. Cheers come on day 5, as many as the note's
    // length modulo 5: 46 characters give one, 39 give four. Day 3 is stamped two days and seven
    // hours after the start.
    const checkins = (DONE_IN[key] ?? []).flatMap(([who, ofDays, note]) =>
      ofDays.map((day) => ({
        id: demoId(`${id} ${who} ${day}`),
        personId: personId(who),
        day,
        note: day === ofDays.at(-1) ? note : null,
        amount: null,
        photoAssetId: null,
        aiLabelled: false,
        cheeredBy: day === 5 ? [0, 1, 2, 3].slice(0, (note?.length ?? 0) % 5).map(personId) : [],
        createdAt: new Date(Date.parse(startsAt) + (day - 1) * DAY_MS + 7 * 3_600_000).toISOString(),
      })),
    );
    const signedUp = new Set(checkins.map((each) => each.personId));
    // The copy is deep because correctDay writes into the tasks of dayTemplates, which would
    // otherwise be those of the table above.
    return [
      {
        ...structuredClone({ ...blankChallenge, ...more }),
        id,
        groupId: group.id,
        title,
        startsAt,
        days,
        createdAt: startsAt,
        checkins,
        signedUp,
      },
    ];
  });
