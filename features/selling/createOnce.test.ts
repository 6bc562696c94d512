import { ApiError } from '@/core/api/ApiError';
import { says } from '@/core/writes/says';

import { createOnce } from './createOnce';

interface Job {
  id: string;
  role: string;
  city: string;
  isClosed?: boolean;
}
type Typed = [role: string, city: string];

/** A form for jobs, whose city can't be changed later. What is taken back is closed, and stays in the list. */
function openForm({ change }: { change: boolean }) {
  const jobs: Job[] = [{ id: 'before', role: 'Tutor', city: 'Pune', isClosed: true }];
  const once = createOnce(async () => [...jobs]);
  const press = ([role, city]: Typed, isCut = false, arrives = true) => {
    const answer = async (job: Job) => {
      if (isCut) throw new ApiError('network', 'No answer', 0);
      return job;
    };
    return once({
      create() {
        const job = { id: `${jobs.length}`, role, city };
        if (arrives) jobs.push(job);
        return answer(job);
      },
      isIt: (job) => says(job, { role, city }),
      ...(change && { change: (job) => answer(Object.assign(job, { role })) }),
      sent: city,
      takeBack: (job) => answer(Object.assign(job, { isClosed: true })),
    });
  };
  return { jobs, press };
}

test.each<[string, boolean, Typed[], Typed]>([
  ['the same', false, [['Tutor', 'Pune']], ['Tutor', 'Pune']],
  ['what can be changed', true, [['Tutor', 'Pune']], ['Coach', 'Pune']],
  ['what can not', false, [['Tutor', 'Pune']], ['Tutor', 'Goa']],
  ['both', true, [['Tutor', 'Pune']], ['Coach', 'Goa']],
  [
    'what was being changed',
    true,
    [
      ['Tutor', 'Pune'],
      ['Coach', 'Pune'],
    ],
    ['Nurse', 'Pune'],
  ],
  [
    'the first, which was being taken back,',
    false,
    [
      ['Tutor', 'Pune'],
      ['Tutor', 'Goa'],
    ],
    ['Tutor', 'Pune'],
  ],
])('after a lost answer, %s is there once, as it was typed last', async (_, change, lost, last) => {
  const { jobs, press } = openForm({ change });
  for (const typed of lost) await expect(press(typed, true)).rejects.toThrow('No answer');
  const made = await press(last);
  expect(jobs.filter(({ isClosed }) => !isClosed)).toEqual([made]);
  expect([made.role, made.city]).toEqual(last);
});

test.each([true, false])(
  'a colleague’s of the same name stays as it is (can be changed: %s)',
  async (change) => {
    const { jobs, press } = openForm({ change });
    await expect(press(['Tutor', 'Pune'], true, false)).rejects.toThrow('No answer');
    const theirs = { id: 'theirs', role: 'Tutor', city: 'Delhi' };
    jobs.push(theirs);
    await press(['Coach', 'Goa']);
    expect(theirs).toEqual({ id: 'theirs', role: 'Tutor', city: 'Delhi' });
    expect(jobs.at(-1)).toMatchObject({ role: 'Coach', city: 'Goa' });
  },
);
