import { batches } from '@/strings/en/batches';
import { cohort } from '@/strings/en/nicheB/batch';

import { projectDueAt } from '../manage/batchForm';
import { cohortWeeks, weekSteps } from './weekSteps';

const startsOn = '2026-01-05';
const projects = (...weeks: number[]) =>
  weeks.map((week) => ({ taskId: `t${week}`, title: `P${week}`, dueAt: projectDueAt(startsOn, week) }));

test('each project takes the weeks since the one before; two of one week share it', () => {
  const now = Date.parse('2026-01-20T06:00:00Z');
  const mine = { status: 'submitted', submissionId: 's', attempt: 1 } as const;
  const tasks = [
    { id: 't1', instructions: null, mine },
    { id: 't6', instructions: 'Show it' },
  ];
  const steps = weekSteps({ startsOn, projects: projects(1, 2, 4, 4, 6) }, tasks, now, 5, 12, batches);
  expect(steps).toMatchObject([
    { title: 'Week 1 · P1', meta: undefined, state: 'done', keepNumber: false },
    // It is over, but was not handed in: it has no tick.
    { title: 'Week 2 · P2', meta: undefined, state: 'done', keepNumber: true },
    { title: 'Weeks 3–4 · P4', meta: 'Class 5 of 12', state: 'now' },
    { title: 'Week 4 · P4', meta: undefined, state: 'next' },
    { title: 'Weeks 5–6 · P6', meta: 'Show it', state: 'next' },
  ]);
});

test.each([
  ['2026-01-01', ['Opens a', 'Opens b']],
  ['2026-01-13', ['Done', 'You are here']],
  ['2026-02-01', ['Done', 'Done']],
])('on %s the weeks of a cohort read %j', (today, metas) => {
  const days = ['a', 'b'];
  const batch = { startsOn, endsOn: null, weeks: 2, projects: projects(2) };
  const steps = cohortWeeks(batch, Date.parse(`${today}T06:00:00Z`), cohort, () => days.shift()!);
  expect(steps.map(({ meta }) => meta)).toEqual(metas);
  expect(steps.map(({ title }) => title)).toEqual(['Week 1', 'Week 2 · P2']);
});
