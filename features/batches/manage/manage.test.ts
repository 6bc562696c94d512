/*
 * Checks the plain functions behind the batch screens: what the forms send and refuse, which
 * classes are planned next, which week a project belongs to, and how people, marks and hours are
 * shown. The tests call them directly with fixed values, so nothing is rendered and no network is
 * needed. Instants are written in UTC while weekdays and hours are meant in India, five and a half
 * hours ahead: 12:30Z is a class at 18:00. The tests share only form fixtures, which they copy
 * with a spread before changing a field.
 */
import type { AttendanceSheet, BatchSession, Weekday } from '@/contract/batches';

import { bandOfYear, emptyJoin, guardianOf, joinBody, joinErrors } from '../page/joinForm';
import { isClear } from '../page/places';
import { danceWhen, firstWithTitle } from '../list/splitBatches';
import { projectsByWeek } from '../weeks';
import { nextFourWeeks } from './addWeeks';
import { attendanceOf, nextMark } from './attendanceOf';
import { batchBody, batchErrors, beginOn, emptyBatch, endOn, projectDueAt } from './batchForm';
import { kidsClassBody } from './NewKidsClass';
import { namesIn } from './placeNames';

/**
 * The spaces around the name and Thursday before Monday are deliberate, as the body must come out
 * trimmed and in the order of the week. The start, 5 January 2026, is a Monday.
 */
const form = { ...emptyBatch, name: ' Track ', days: ['TH', 'MO'] as const, startsOn: '2026-01-05' };
/**
 * The days are copied because `as const` has made them a readonly tuple, which a form with a
 * changeable list would not accept.
 */
const filled = { ...form, days: [...form.days] };

test('a fee is what was typed, to the paisa, and what is no amount is no free batch', () => {
  // 499.50 rupees are 499.50 × 100 = 49,950 paise, a whole number. The three parts are kept
  // because the fee is paid once and is more than nothing.
  expect(batchBody({ ...filled, fee: '499.50', feeMode: 'one_time', parts: 3 }, 'open')).toMatchObject({
    name: 'Track',
    feePaise: 49_950,
    instalments: 3,
    schedule: { days: ['MO', 'TH'], time: '18:00' },
  });
  // With a fee of 0 there is nothing to split: the picked `one_time` falls back to `monthly` and
  // the two parts are dropped. The seats were left as the empty form has them, which gives a
  // capacity of null, so no limit.
  expect(batchBody({ ...filled, fee: '0', feeMode: 'one_time', parts: 2 }, 'open')).toMatchObject({
    feeMode: 'monthly',
    instalments: null,
    capacity: null,
  });
  // No seats are not the same as no limit.
  expect(batchBody({ ...filled, seats: '0' }, 'open').capacity).toBe(0);
  // Text that is no amount must be reported and not read as 0 or 500, since either would set a fee
  // that nobody typed.
  expect(batchErrors({ ...filled, fee: '5 00x' })).toEqual(['fee']);
  expect(batchErrors(emptyBatch)).toEqual(['name', 'days', 'start']);
});

test('a class of one day moves as a whole, other batches only begin on another day', () => {
  // A class of one day is one whose last day equals its first; there is no separate flag for it.
  const oneDay = { ...filled, endsOn: filled.startsOn };
  // The result is a patch for the form and not a whole form. 10 January 2026 is a Saturday, so the
  // end and the weekday go along with the start; an end left on 5 January would lie before it.
  expect(beginOn('2026-01-10', oneDay)).toEqual({
    startsOn: '2026-01-10',
    endsOn: '2026-01-10',
    days: ['SA'],
  });
  // Neither of these is a class of one day, so the patch has the start alone. `toEqual` would fail
  // if it also carried other days or another end.
  for (const other of [filled, emptyBatch])
    expect(beginOn('2026-01-10', other)).toEqual({ startsOn: '2026-01-10' });
});

test('a day that becomes weeks is paid each month; longer classes keep their way of paying', () => {
  const oneDay = { ...filled, endsOn: filled.startsOn };
  // Both ways of becoming longer count: with no last day at all, and with one twelve weeks later.
  for (const endsOn of ['', '2026-03-30'])
    expect(endOn(endsOn, oneDay)).toEqual({ endsOn, feeMode: 'monthly' });
  // This batch already ran for weeks, so taking away its last day must not touch how it is paid.
  // The same holds below, where a longer batch shrinks to one day.
  expect(endOn('', { ...filled, endsOn: '2026-03-30' })).toEqual({ endsOn: '' });
  expect(endOn(filled.startsOn, filled)).toEqual({ endsOn: filled.startsOn });
});

test('what is held on one day lies on the weekday of its date, whatever was picked', () => {
  // No weekday is picked here, yet the form has no errors: with both dates on 10 January the day
  // follows from the date.
  const saturday = { ...filled, startsOn: '2026-01-10', endsOn: '2026-01-10', days: [] };
  expect(batchErrors(saturday)).toEqual([]);
  // Nor is there a class before it to try it out, whatever was typed for one.
  const tried = { ...saturday, trial: 'paid' as const };
  expect([batchErrors(tried), batchBody(tried, 'open').trial]).toEqual([[], { kind: 'none' }]);
  // Without the last day it is a weekly batch again, and then a weekday has to be picked.
  expect(batchErrors({ ...saturday, endsOn: '' })).toEqual(['days']);
  // A Sunday left over from earlier picking gives way to the Saturday of the date.
  expect(batchBody({ ...saturday, days: ['SU'] }, 'open').schedule?.days).toEqual(['SA']);
});

// Week 1 of a batch from Monday 5 January ends on Sunday the 11th. 18:29 UTC is 23:59 in India on
// that day; a due time at midnight UTC would fall in the early morning there.
test('a project is due at the end of its week, in India', () =>
  expect(projectDueAt('2026-01-05', 1)).toBe('2026-01-11T18:29:00.000Z'));

// The numbers say when a project is due, in weeks after the start: 2.4 is 2.8 days after the end
// of week 2. Due dates 1, 3, 4 and 5 fill weeks 1 to 4, because the one beyond the end takes week
// 4 and pushes those before it back. Due dates 1, 3 and 4 leave week 2 empty, as nothing pushes.
test.each([
  ['weeks that are left out stay empty', { one: 1, three: 3, four: 4 }, ['one', '', 'three', 'four']],
  [
    'one with more time keeps its week',
    { one: 1, two: 2.4, three: 3, four: 4 },
    ['one', 'two', 'three', 'four'],
  ],
  ['and so does the last one', { one: 1, two: 2, three: 3, four: 4.4 }, ['one', 'two', 'three', 'four']],
  ['and all that follow', { one: 1, two: 3, three: 4, four: 5 }, ['one', 'two', 'three', 'four']],
  [
    'of two in a full week, the first counts',
    { one: 1, two: 1.8, also: 2, three: 3 },
    ['one', 'two', 'three', ''],
  ],
])('projects by week: %s', (_, dueWeeks, expected) => {
  const batch = { startsOn: '2026-01-05', weeks: 4 };
  // Week 0 ends just before the batch starts, so adding whole weeks of 604,800,000 ms lands on the
  // same due times that the form gives, and fractions land between them.
  const projects = Object.entries(dueWeeks).map(([id, week]) => ({
    id,
    dueAt: new Date(Date.parse(projectDueAt(batch.startsOn, 0)) + week * 604_800_000).toISOString(),
  }));
  // The projects are handed over in reverse, so the result has to come from their due dates and
  // not from the order of the list.
  const found = projectsByWeek(batch, projects.toReversed());
  expect([1, 2, 3, 4].map((week) => found.get(week)?.id ?? '')).toEqual(expected);
});

test('the last planned week is copied four times, without what was called off', () => {
  // Only the fields that planning reads are filled in, hence the cast. The link is there although
  // the class is held by phone, so that a copy can be seen to leave it out.
  const on = (startsAt: string, cancelledAt: string | null = null) =>
    ({ startsAt, cancelledAt, delivery: 'phone', meetingUrl: 'https://x.in' }) as BatchSession;
  const next = nextFourWeeks([
    on('2026-01-29T12:30:00.000Z'),
    on('2026-02-02T12:30:00.000Z'),
    on('2026-02-05T12:30:00.000Z'),
    on('2026-02-09T12:30:00.000Z', '2026-02-01T00:00:00.000Z'),
  ]);
  // Monday 2 and Thursday 5 February copied four times would be eight classes. The 9th is among
  // them but has been called off, so seven remain and the first is on the 12th.
  expect(next).toHaveLength(7);
  expect(next.slice(0, 2).map(({ startsAt }) => startsAt.slice(0, 10))).toEqual(['2026-02-12', '2026-02-16']);
  expect(next[0]).not.toHaveProperty('meetingUrl');
  // Without classes and without a schedule there is no pattern to copy, so nothing is planned.
  expect(nextFourWeeks([])).toEqual([]);
  // Nothing is planned any more, on a Monday at 6 in the evening: today's class has begun.
  const anew = nextFourWeeks([], { days: ['MO', 'TH'], time: '17:30' }, Date.parse('2026-02-02T12:30:00Z'));
  // 17:30 in India is 12:00 UTC, and it is already 12:30 UTC. Of the eight slots in four weeks,
  // today's has passed, which leaves seven from Thursday on.
  expect(anew.map(({ startsAt }) => startsAt.slice(5, 16))).toEqual(
    ['02-05', '02-09', '02-12', '02-16', '02-19', '02-23', '02-26'].map((day) => `${day}T12:00`),
  );
  // A holiday on the last Thursday is no holiday for ever.
  const afterHoliday = nextFourWeeks(
    [on('2026-02-02T12:30:00.000Z'), on('2026-02-05T12:30:00.000Z', '2026-02-01T00:00:00.000Z')],
    { days: ['MO', 'TH'], time: '18:00' },
  );
  // Only the Monday was held in the last week, but the schedule still names Thursday, so the 12th
  // is planned again.
  expect(afterHoliday.slice(0, 2).map(({ startsAt }) => startsAt.slice(0, 10))).toEqual([
    '2026-02-09',
    '2026-02-12',
  ]);
  // Two weeks off at the end of what is planned: members have read that there is no class.
  const afterPuja = nextFourWeeks(
    [
      on('2026-10-06T12:30:00.000Z'),
      on('2026-10-13T12:30:00.000Z', '2026-10-01T00:00:00.000Z'),
      on('2026-10-20T12:30:00.000Z', '2026-10-01T00:00:00.000Z'),
    ],
    { days: ['TU'], time: '18:00' },
  );
  // Planning goes on after the last class in the list, even a cancelled one. The 13th and 20th are
  // not filled again, and four full weeks follow them.
  expect(afterPuja.map(({ startsAt }) => startsAt.slice(5, 10))).toEqual([
    '10-27',
    '11-03',
    '11-10',
    '11-17',
  ]);
  // All that was planned is off for the summer.
  const summer = ['05', '12', '19', '26'].map((day) => on(`2026-05-${day}T12:30:00.000Z`, '2026-04-20'));
  // With no class left that takes place, the cancelled ones still mark how far the plan reaches:
  // it goes on after 26 May and not from 2 May.
  const afterSummer = nextFourWeeks(summer, { days: ['TU'], time: '18:00' }, Date.parse('2026-05-02'));
  expect(afterSummer.map(({ startsAt }) => startsAt.slice(5, 10))).toEqual([
    '06-02',
    '06-09',
    '06-16',
    '06-23',
  ]);
  // Thursdays have become Fridays since. Mondays have an hour of their own.
  const moved = nextFourWeeks(
    [on('2026-02-02T12:30:00.000Z'), on('2026-02-05T12:30:00.000Z')],
    { days: ['MO', 'FR'], time: '19:00' },
    Date.parse('2026-02-01'),
    [on('2026-01-26T12:30:00.000Z')],
  );
  // Fridays are new and take the schedule's 19:00, which is 13:30 UTC. Mondays stay at 12:30 UTC
  // because the one held and the one planned agree on that hour, against the schedule.
  expect(moved.slice(0, 3).map(({ startsAt }) => startsAt)).toEqual([
    '2026-02-06T13:30:00.000Z',
    '2026-02-09T12:30:00.000Z',
    '2026-02-13T13:30:00.000Z',
  ]);
});

test.each([
  ['another hour', { startsAt: '2026-02-07T13:30:00.000Z' }],
  ['an earlier hour', { startsAt: '2026-02-07T10:30:00.000Z' }],
  ['a link for a day of rain', { meetingUrl: 'https://x.in/rain' }],
])('%s of the last planned class is not repeated for a month', (_, once) => {
  const on = (startsAt: string) => ({ startsAt, delivery: 'link', meetingUrl: 'https://x.in/studio' });
  // One class was held, one is coming and one is the last planned, all on Saturdays. Only the last
  // is changed by the case, so the other two show what is usual.
  const [held, coming, last] = ['01-24', '01-31', '02-07'].map((day) =>
    on(`2026-${day}T11:30:00.000Z`),
  ) as BatchSession[];
  const saturdays = { days: ['SA'] as Weekday[], time: '17:00' };
  const next = nextFourWeeks([coming!, { ...last!, ...once }], saturdays, Date.parse('2026-01-30'), [held!]);
  // The dates are parsed and written again so that only the instant counts, not how its text is
  // formatted. 11:30 UTC is the usual 17:00 in India.
  expect(next.map(({ startsAt }) => new Date(startsAt).toISOString())).toEqual(
    ['02-14', '02-21', '02-28', '03-07'].map((day) => `2026-${day}T11:30:00.000Z`),
  );
  // Without one they have the batch's own.
  for (const { meetingUrl = held!.meetingUrl } of next) expect(meetingUrl).toBe(held!.meetingUrl);
});

// The class of Saturday the 7th was moved to Friday the 6th. Whether that class is in the coming
// list or among the past ones, its old slot must count as used, so planning starts on the 14th.
test.each([
  ['is still to come', '2026-02-03'],
  ['was held', '2026-02-07'],
])('a class that was moved to the day before and %s is not planned on its own day, too', (_, today) => {
  const on = (day: string, movedFrom?: string) =>
    ({ startsAt: `2026-${day}T11:30:00.000Z`, delivery: 'live', movedFrom }) as BatchSession;
  const classes = [on('01-31'), on('02-06', '2026-02-07T11:30:00.000Z')];
  // Both texts begin with year, month and day, so comparing them as strings orders them by time. A
  // class on the day itself is not past yet.
  const isPast = ({ startsAt }: BatchSession) => startsAt < today;
  const next = nextFourWeeks(
    classes.filter((each) => !isPast(each)),
    { days: ['SA'], time: '17:00' },
    Date.parse(today),
    classes.filter(isPast),
  );
  expect(next.map(({ startsAt }) => startsAt.slice(5, 10))).toEqual(['02-14', '02-21', '02-28', '03-07']);
});

test('a class for children lies on the weekday of its date, with its ages in order', () => {
  const text = {
    name: 'Clay',
    date: '2026-01-04',
    time: '17:00',
    minutes: 45,
    parentStays: false,
    link: ' ',
  };
  // The two ages are given in the wrong order to show that they are sorted. Here 0 places mean no
  // limit, unlike in `batchBody`, where 0 seats stay 0. An empty price is free, and a blank link
  // becomes null.
  const body = kidsClassBody({ ...text, places: '0', price: '', ages: ['7-12', '1-3'] }, false);
  expect(body).toMatchObject({
    schedule: { days: ['SU'] },
    endsOn: '2026-01-04',
    capacity: null,
    feePaise: 0,
    level: '1-3, 7-12',
    meetingUrl: null,
    status: 'draft',
  });
});

test('a child needs a name, a year and a yes; a grown-up needs nothing', () => {
  const kids = { forMinors: true, defaultDelivery: 'link' } as const;
  const adults = { forMinors: false, defaultDelivery: 'phone' } as const;
  // The order of the errors is part of what is checked. The single letter M does not do as a
  // guardian's name, so that error stays.
  expect(joinErrors(kids, emptyJoin, false, 'M')).toEqual(['name', 'year', 'guardian', 'consent']);
  expect(joinErrors(adults, emptyJoin, false, '')).toEqual([]);
  // A grown-up sends no name, year or consent at all, while the batch for children below answers
  // false to sharing a phone number even though it was ticked.
  expect(joinBody(adults, { ...emptyJoin, sharePhone: true }, false, '')).toEqual({ sharePhone: true });
  expect(joinBody(kids, { ...emptyJoin, sharePhone: true }, false, 'Meera').sharePhone).toBe(false);
  const child = { ...emptyJoin, name: ' Tara ', year: '2016', consent: true };
  // The third argument makes this a place for a child although the batch is for grown-ups. The
  // name is trimmed and the year becomes a number.
  expect(joinBody(adults, child, true, '')).toEqual({
    sharePhone: false,
    participantName: 'Tara',
    participantBirthYear: 2016,
    guardianConsent: true,
  });
  // The date is fixed because the bands are counted from the year: 2016 makes ten and 2022 makes
  // four. An unfinished year, one too long ago and one still to come have no band.
  const now = new Date('2026-06-01');
  // Whoever is in class 12 turns eighteen before the exam.
  expect(['2016', '2022', '2008', '201', '1990', '2027'].map((year) => bandOfYear(year, now))).toEqual([
    '7-12',
    '4-6',
    '13+',
    null,
    null,
    null,
  ]);
  // A typed name comes before the one already known, and both are trimmed.
  expect([guardianOf('', ' Meera '), guardianOf(' Asha ', 'M')]).toEqual(['Meera', 'Asha']);
});

test('what is owed keeps out only once its day has passed', () => {
  // The same unpaid place is used throughout, so that only the pause date and the first payment
  // decide.
  const place = (pausesAt: string | null, more = {}) =>
    ({
      status: 'active',
      paidUp: false,
      awaitingFirstPayment: false,
      feeDue: { pausesAt },
      ...more,
    }) as never;
  const now = Date.parse('2026-03-09T10:00:00Z');
  const clear = (...myPlaces: never[]) => isClear({ myPlaces }, now);
  // The pause lies fourteen hours ahead here and ten hours back in the next line. The third place
  // has no pause date, but its first payment is still awaited, and that alone keeps it out.
  expect(clear(place('2026-03-10T00:00:00Z'))).toBe(true);
  expect(clear(place('2026-03-09T00:00:00Z'))).toBe(false);
  expect(clear(place(null, { awaitingFirstPayment: true }))).toBe(false);
});

test('marks of a class are read at its place in the sheet', () => {
  const sheet = {
    sessions: [{ id: 'a' }, { id: 'b' }],
    rows: [
      {
        placeId: 'p',
        marks: ['absent', 'present'],
        sources: ['creator', 'link_open'],
        reasons: [null, null],
      },
      { placeId: 'q', marks: [null, null], sources: [null, 'member'], reasons: [null, ''] },
    ],
  } as unknown as AttendanceSheet;
  // Session b is second in the sheet, so the second entry of each list counts. Place q has no
  // mark, but its member has sent word: null in `told` means without a reason, while undefined
  // would mean that nobody had told anything.
  const { marked, auto, told } = attendanceOf(sheet, 'b');
  expect([marked.get('p'), auto.has('p'), told.get('q')]).toEqual(['present', true, null]);
  expect(attendanceOf(sheet, 'gone').marked.size).toBe(0);
  // Each press goes one step on, and after `excused` comes `present` again, so pressing never
  // leads back to no mark.
  expect([undefined, 'present', 'absent', 'late', 'excused'].map((mark) => nextMark(mark as never))).toEqual([
    'present',
    'absent',
    'late',
    'excused',
    'present',
  ]);
});

// Full hours lose their minutes, midnight is 12 am, and without days only the time is left. The
// space before am or pm is a non-breaking one, so the two stay on one line.
test.each([
  [['MO', 'WE', 'FR'], '07:00', 'Mon, Wed & Fri, 7\u00A0am'],
  [['MO'], '12:05', 'Mon, 12:05\u00A0pm'],
  [[], '00:00', '12\u00A0am'],
] as const)('%j at %s is %s', (days, time, text) =>
  expect(danceWhen({ days: [...days], time }, { days: { MO: 'Mon', WE: 'Wed', FR: 'Fri' } })).toBe(text),
);

// A title stays with the first name, and one that stands alone is still a name to call somebody
// by.
test.each([
  ['Dr. Meera Nair', 'Dr. Meera'],
  ['PROF', 'PROF'],
  ['Meera Nair', 'Meera'],
])('%s is called %s', (name, called) => expect(firstWithTitle(name)).toBe(called));

test('children of one name have their parents behind it, unless it is the same child', () => {
  const place = (participantName: string | null, alias: string) => ({ participantName, alias });
  // The two Iras differ in case and in a space, and have different parents. The two Veds share a
  // parent, so they count as one child with two places.
  const places = [place('Ira', 'Neha'), place('ira ', 'Arjun'), place('Ved', 'Neha'), place('Ved', 'Neha')];
  // The two places without a participant also match each other, but a name that is null never gets
  // a parent behind it. Names are folded only to compare them, which is why `ira ` keeps its space
  // in the result.
  const nameOf = namesIn([...places, place(null, 'Neha'), place(null, 'Arjun')]);
  expect(places.map((each) => nameOf(each))).toEqual(['Ira (Neha)', 'ira  (Arjun)', 'Ved', 'Ved']);
  expect(nameOf(place(null, 'Neha'))).toBe('Neha');
});
