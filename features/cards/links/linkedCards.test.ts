/** @jest-environment node */
import type { BatchDetail } from '@/contract/batches';
import type { SharedItem } from '@/contract/join';
import type { ProgramDetail } from '@/contract/programs';
import type { Submission, Task } from '@/contract/tasks';
import type { TestSeries } from '@/contract/tests';
import { type PersonName, signInOf } from '@/scripts/lib/people';
import { demoId } from '@/service/frame/ids';
import { type RunningService, startService } from '@/service/startService';
import { en } from '@/strings/en';

import { batchCard } from './batchCard';
import { programCard } from './programCard';
import { taskCard } from './taskCard';
import { testToShow } from './useSeriesCard';

/**
 * One service for the whole file: beforeAll sets it before the tests run, and call reads its url.
 */
let platform: RunningService;
/**
 * Empty until beforeAll signs people in, so each login goes out without an authorization header.
 */
const tokens = new Map<PersonName, string>();

/**
 * A body makes it a POST. Without one, JSON.stringify gives undefined, and the GET goes out with
 * no body, as fetch demands.
 */
async function call<Answer>(who: PersonName, path: string, body?: object): Promise<Answer> {
  const answer = await fetch(platform.url + path, {
    method: body ? 'POST' : 'GET',
    headers: {
      ...(tokens.has(who) && { authorization: `Bearer ${tokens.get(who)}` }),
      'content-type': 'application/json',
    },
    body: JSON.stringify(body),
  });
  // The status is not looked at, so a refusal comes back typed as the Answer and shows only in
  // what a test expects of it.
  return answer.json();
}

// The service has to be up before the first login, since call builds the address from
// platform.url. Whoever is not in this list calls without a token.
beforeAll(async () => {
  platform = await startService();
  for (const who of ['member', 'manager', 'creator'] as const)
    tokens.set(who, (await call<{ accessToken: string }>(who, '/v1/auth/login', signInOf(who))).accessToken);
});
afterAll(() => platform.stop());

/** A thing of the demo world with its item, as a card reads both. */
async function read<Thing>(who: PersonName, handle: string, slug: string, name: string, area: string) {
  // The id is worked out from the words, as in "task chalk Say how you solved it", so a row must
  // spell the name just as the demo data does.
  const id = demoId(`${slug} ${handle} ${name}`);
  const item = await call<SharedItem>(who, `/v1/me/items/${slug}/${id}`);
  const thing = await call<Thing>(who, `/v1/communities/${demoId(`community ${handle}`)}/${area}/${id}`);
  return { thing, given: { item, strings: en, onOpen: jest.fn() } };
}

// Only the fields named in a row are compared. The score is undefined because no submission is
// passed to taskCard here.
test.each([
  ['chalk', 'Say how you solved it', 'voiceTask', { words: ['ratio', 'base', 'increase'] }],
  ['chalk', 'Show that √2 is no fraction', 'answerReview', { score: undefined }],
  ['chalk', 'A full mock, with your mistakes explained', 'projectTask', {}],
  ['riverside', 'Film ten seconds of your stride', 'videoAnalysis', { price: null }],
  ['chalk', 'Your full paper, checked', 'practiceTask', { price: '₹199' }],
])('the task of %s, "%s", is a %s', async (handle, title, kind, data) => {
  const { thing, given } = await read<Task>('member', handle, 'task', title, 'tasks');
  expect(taskCard(thing, given)).toMatchObject({ kind, data });
});

test('a speaking task names its price, and an answer its marks once they are there', async () => {
  const { thing, given } = await read<Task>('member', 'chalk', 'task', 'Say how you solved it', 'tasks');
  // 9900 paise read as ₹99. While unpaid, the price joins the line and the full stop before it
  // goes; once paid, the instructions stand as written.
  const service = { productId: '', pricePaise: 9900, paid: false };
  expect(taskCard({ ...thing, service }, given).data).toMatchObject({
    line: 'Take any percentage problem, and talk us through it · ₹99',
  });
  expect(taskCard({ ...thing, service: { ...service, paid: true } }, given).data).toMatchObject({
    line: 'Take any percentage problem, and talk us through it.',
  });

  const answer = await read<Task>('member', 'chalk', 'task', 'Show that √2 is no fraction', 'tasks');
  const id = answer.thing.mine!.submissionId;
  const marked = await call<Submission>(
    'member',
    `/v1/communities/${demoId('community chalk')}/submissions/${id}`,
  );
  // The marks come from the third argument; the task alone brings none.
  expect(taskCard(answer.thing, answer.given, marked).data).toMatchObject({ score: { value: 8, of: 10 } });
  // Changes just the status of the member's own submission. Returned work counts as sent; work to
  // be done again does not.
  const sentWhen = (status: 'returned' | 'resubmit') => {
    const task = { ...answer.thing, mine: { ...answer.thing.mine!, status } };
    return (taskCard(task, answer.given).data as { sent: string | null }).sent;
  };
  expect([sentWhen('returned'), sentWhen('resubmit')]).toEqual(['You sent yours', null]);
});

// Arrays must match in length, so an empty object stands for an entry that has to be there,
// whatever it holds.
test.each<[PersonName, string, string, string, object]>([
  [
    'member',
    'riverside',
    'plate',
    'dietPlan',
    { meals: [{ title: 'Breakfast', sub: 'Poha with peanuts' }, {}, {}] },
  ],
  [
    'member',
    'riverside',
    'first 5k',
    'trainingPlan',
    {
      facts: [{ label: 'You’re on day 12', value: 'Walk and run' }, {}],
      phases: [{ weeks: 2 }, { weeks: 3 }],
    },
  ],
  ['member', 'riverside', 'sub 60', 'program', { price: '₹699', more: '+3 more' }],
  [
    'manager',
    'subah',
    'three steps',
    'routine',
    { steps: [{ title: 'Morning', sub: 'Cleanser, Moisturiser, Sunscreen' }, {}], foot: 'You’re on day 9' },
  ],
])('to the %s, the program of %s, "%s", is a %s', async (who, handle, key, kind, data) => {
  const { thing, given } = await read<ProgramDetail>(who, handle, 'program', key, 'programs');
  expect(programCard(thing, given)).toMatchObject({ kind, data });
});

test('the weeks of a program count in weeks', async () => {
  const { thing, given } = await read<ProgramDetail>('member', 'riverside', 'program', 'sub 60', 'programs');
  // Neither completed nor stopped, so the run is under way; marked adds the day.
  const run = {
    startedOn: '2026-12-01',
    daysDone: 0,
    completedAt: null,
    stoppedAt: null,
    streak: 0,
    nextCheckin: null,
  };
  const marked = (currentDay: number) => {
    const { data } = programCard({ ...thing, myProgress: { ...run, currentDay } }, given);
    // The in check narrows the union of card data; a card without weeks gives false, which fails
    // the test.
    return 'weeks' in data && data.weeks.findIndex((week) => typeof week !== 'string' && week.now);
  };
  // Day / 7 rounded up gives week 1 for days 1 and 7, week 2 for day 8 and week 3 for day 21; the
  // indexes are one lower.
  expect([1, 7, 8, 21].map(marked)).toEqual([0, 0, 1, 2]);
});

test('a class for children tells their ages and its day', async () => {
  const { thing, given } = await read<BatchDetail>('member', 'chalk', 'batch', 'puzzles', 'batches');
  // The offset counts minutes behind UTC, so India, at +05:30, gives -330. Elsewhere the day moves
  // from the band chip to the chips, and the test follows the zone of the machine it runs on.
  const abroad = new Date().getTimezoneOffset() !== -330;
  expect(batchCard(thing, given)).toMatchObject({
    kind: 'kidsClass',
    data: {
      band: 'Ages 7-12',
      bandChip: abroad ? null : 'Sat 10 am',
      chips: [...(abroad ? ['Sat 10 am · India time'] : []), 'A parent stays'],
    },
  });
});

test('a series shows the test to take next, and none to whoever has not bought it', async () => {
  const path = `/v1/communities/${demoId('community chalk')}/test-series`;
  const seriesOf = async (who: PersonName) => (await call<{ series: TestSeries[] }>(who, path)).series[0]!;
  expect(testToShow(await seriesOf('member'))).toBeUndefined();
  const series = await seriesOf('creator');
  const [first] = series.tests;
  expect(testToShow(series)?.title).toBe('Prelims mock 1');
  // Copies of one test that differ only in title and attempted: the first one not attempted is
  // shown, and once all are done, the last.
  const tests = [
    { ...first!, attempted: true },
    { ...first!, title: 'Two' },
    { ...first!, title: 'Three' },
  ];
  expect(testToShow({ ...series, tests })?.title).toBe('Two');
  expect(testToShow({ ...series, tests: tests.map((test) => ({ ...test, attempted: true })) })?.title).toBe(
    'Three',
  );
});
