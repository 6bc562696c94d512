import type { Submission, Task } from '@/contract/tasks';
import { childToGoOn } from '@/core/format/taskRules';
import { en } from '@/strings/en';

import { goesOut } from './form/goesOut';
import { bodyOfTask, dueOf, emptyTask, pointsOf, problemOfTask } from './form/taskForm';
import { openGroupTasks } from './list/openGroupTasks';
import { inlineParts, splitCode, timelineClock } from './review/noteParts';
import { queueLine } from './review/queueLine';
import { scoreFields, totalOf } from './review/reviewScore';
import { isGithubRepo, normaliseLink } from './send/links';
import { nicheTaskPage } from './send/nicheTaskPage';
import { splitNote } from './send/splitNote';
import { clock } from './send/takeClock';

test.each([
  ['drive.google.com/a', 'https://drive.google.com/a'],
  ['http://a.in/x', 'https://a.in/x'],
  ['HTTPS://a.in', 'HTTPS://a.in'],
  ['  ', ''],
  ['ftp://a.in', null],
  ['homework', null],
  ['a.in/my work', null],
])('the link "%s"', (typed, link) => expect(normaliseLink(typed)).toBe(link));

test.each([
  ['https://github.com/arjun/site', true],
  ['https://www.GitHub.com/arjun/site/tree/main', true],
  ['https://github.com/arjun', false],
  ['https://example.com/github.com/a/b', false],
])('the link %s leads to a repository: %s', (link, is) => expect(isGithubRepo(link)).toBe(is));

test.each([
  ['music_dance', 'practice', ['video'], 'dance'],
  ['music_dance', 'practice', ['audio'], null],
  ['exam_prep', 'answer', ['image', 'audio'], 'answer'],
  ['exam_prep', 'assignment', ['image'], null],
  [null, 'answer', ['image'], null],
] as const)('in %s a task of the kind %s that takes %j has the page %s', (niche, kind, accepts, page) =>
  expect(nicheTaskPage(niche, { kind, accepts: [...accepts] })).toBe(page),
);

test.each([
  ['Well done! Slow down at the end.', ['Well done!', 'Slow down at the end']],
  ['Slow. Then faster.', ['Slow', 'Then faster']],
  [' One sentence. ', ['One sentence.', null]],
])('the note "%s"', (note, parts) => expect(splitNote(note)).toEqual(parts));

test('code in a note is set apart', () => {
  expect(splitCode('Try this:\n```js\nlet a = 1;\n```\nSee?')).toEqual([
    { code: false, text: 'Try this:' },
    { code: true, text: 'let a = 1;' },
    { code: false, text: 'See?' },
  ]);
  expect(splitCode('```one```')).toEqual([]);
  expect(splitCode('Never ``` closed')).toHaveLength(1);
  expect(inlineParts('Use `map` here')).toEqual([
    { code: false, text: 'Use ' },
    { code: true, text: 'map' },
    { code: false, text: ' here' },
  ]);
  expect([59_999, 61_500].map(clock)).toEqual(['0:59', '1:01']);
  expect([-500, 499, 59_500].map(timelineClock)).toEqual(['0:00', '0:00', '1:00']);
});

const task = (id: string, change: Partial<Task>) =>
  ({ id, publishedAt: 'x', batchId: null, groupId: null, ...change }) as Task;

test('a chat reminds of three open tasks, what is to do first', () => {
  const mine = (status: Submission['status']) => ({ mine: { status, submissionId: '', attempt: 1 } });
  const tasks = [
    task('sent', mine('submitted')),
    task('back', mine('returned')),
    task('draft', { publishedAt: null }),
    task('batch', { batchId: 'b', groupId: 'g' }),
    task('elsewhere', { groupId: 'h' }),
    task('again', { groupId: 'g', ...mine('resubmit') }),
    task('new', {}),
  ];
  expect(openGroupTasks(tasks, 'g').map(({ id }) => id)).toEqual(['again', 'new', 'back']);
});

test('a task opens for the one child who has sent nothing, and for none of several', () => {
  const sent = (submissionId: string) => ({ status: 'submitted', submissionId, attempt: 1 }) as const;
  const [ira, ved] = ['ira', 'ved'].map((placeId) => ({ placeId, name: placeId }));
  const done = { ...ira!, mine: sent('1') };
  const all = { children: [done, { ...ved!, mine: sent('2') }], mine: sent('2') };
  const open = [{ children: [ira!, ved!] }, { children: [done, ved!] }, all, {}];
  expect(open.map((each) => childToGoOn(each)?.placeId)).toEqual([undefined, 'ved', 'ved', undefined]);
});

test('points that nobody gave are none', () => {
  const rubric = ['a', 'b', 'c'].map((criterion) => ({ criterion, maxPoints: 5 }));
  const given = { rubric: { 1: 4 }, plain: null };
  expect(scoreFields({ rubric, maxScore: null }, given)).toEqual({ rubricScores: [0, 4, 0] });
  expect(totalOf({ rubric, maxScore: null }, given)).toEqual({ total: 4, outOf: 15 });
  expect(scoreFields({ rubric: [], maxScore: 10 }, given)).toEqual({ score: 0 });
  expect(scoreFields({ rubric: [], maxScore: null }, given)).toEqual({});
});

const now = Date.parse('2026-03-10T10:00:00Z');
const sent = {
  taskTitle: 'Clip',
  status: 'submitted',
  late: false,
  attempt: 1,
  paidReview: false,
  createdAt: '2026-03-10T08:00:00Z',
} as const;
test.each([
  [{ paidReview: true, late: true }, /^Clip · Paid review$/],
  [{ late: true, attempt: 2 }, /^Clip · Sent late$/],
  [{ attempt: 3 }, /^Clip · Try 3 · /],
  [{}, /^Clip · 2/],
])('the queue says of %j', (change, line) => {
  expect(queueLine({ ...sent, ...change }, en, now)).toMatch(line);
});

test('a task is sent as it was set', () => {
  const text = { ...emptyTask('project', ['link']), title: ' Mock ' };
  expect(['7.6', '2.5', '-3', 'ten'].map(pointsOf)).toEqual([8, 3, 0, 0]);
  expect(bodyOfTask({ ...text, scoring: 'plain', outOf: '0' }, false)).toMatchObject({
    title: 'Mock',
    instructions: null,
    rubric: [],
    maxScore: 1,
  });
  const rows = [
    { name: ' Speed ', points: '5' },
    { name: '', points: '3' },
  ];
  expect(bodyOfTask({ ...text, scoring: 'rubric', criteria: rows }, false).rubric).toEqual([
    { criterion: 'Speed', maxPoints: 5 },
  ]);
  expect(problemOfTask(text, false)).toBeNull();
  expect(problemOfTask(text, true)).toBe('price');
  expect(problemOfTask({ ...text, due: 'custom' }, false)).toBe('due');
  expect(dueOf({ due: 'tomorrow', dueAt: '' }, new Date('2026-03-31T10:00:00+05:30'))).toBe(
    '2026-04-01T15:30:00.000Z',
  );
});

const at = (day: number, hour = 21) => new Date(2027, 0, day, hour).toISOString();
test.each([
  ['for the next day, four days later', 4, 5, { dueAt: at(9) }],
  ['for the same evening, late on the next', 7, 7, { dueAt: at(9) }],
  ['for the fifth week of a course', -30, 6, { dueAt: at(15) }],
  ['for a day that is still to come', 4, 9, {}],
])('homework that was written %s', (_, written, due, moved) => {
  const draft = { createdAt: at(written, 10), dueAt: at(due), publishedAt: null };
  expect(goesOut(draft, Date.parse(at(8, 22)))).toEqual({ publish: true, ...moved });
  expect(goesOut({ ...draft, publishedAt: at(4) }, Date.parse(at(8, 22)))).toEqual({ publish: true });
});
