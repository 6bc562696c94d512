/*
 * Runs `useSaveBatch` against a mocked api and looks at what it writes. The first tests save a
 * batch that exists and check the changes sent, both to its projects and to its fee. The later
 * ones create a batch through `projectsOf`, which gathers the projects posted with it, and check
 * their briefs and the kinds of work they accept.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook, waitFor } from '@testing-library/react-native';

import type { BatchDetail } from '@/contract/batches';
import type { NewTask, Task } from '@/contract/tasks';
import { spyOnApi } from '@/scripts/lib/spyOnApi';

import { type BatchText, emptyBatch, projectDueAt, textOfBatch } from './batchForm';
import { useSaveBatch } from './useSaveBatch';

/**
 * This is a Monday, so weeks of the batch and of the calendar agree.
 */
const startsOn = '2027-01-04';
/**
 * The title also serves as the id, and the due date puts the project into its week.
 */
const project = (week: number, title: string) =>
  ({ id: title, kind: 'project', title, dueAt: projectDueAt(startsOn, week), publishedAt: startsOn }) as Task;

test('a project that a colleague adds while the form is open is not made twice', async () => {
  const existing = {
    ...emptyBatch,
    id: 'b',
    startsOn,
    weeks: 3,
    feePaise: 0,
    capacity: null,
    trial: { kind: 'none' },
    status: 'open',
  } as unknown as BatchDetail;
  // This list is what the platform has. The mocked read looks at it at the time of each call, so a
  // project pushed later is found.
  const stand = [project(1, 'Sheet 1')];
  spyOnApi('GET').mockImplementation(async (path: string) => ({
    data: path.endsWith('/tasks') ? { tasks: stand } : existing,
    response: { ok: true, status: 200 },
  }));
  // The order matters below: the first spy takes what is created, the second what is changed.
  const written = (['POST', 'PATCH'] as const).map((method) =>
    spyOnApi(method).mockResolvedValue({ data: existing, response: { ok: true, status: 200 } }),
  );
  const client = new QueryClient();
  const { result, rerender } = await renderHook(
    ({ tasks }: { tasks: Task[] }) => useSaveBatch({ communityId: 'c', existing, tasks }),
    {
      initialProps: { tasks: [...stand] },
      wrapper: ({ children }) => <QueryClientProvider client={client}>{children}</QueryClientProvider>,
    },
  );
  // The form is filled while there is one project. Its second title is typed by the teacher, and
  // the third week stays empty.
  const text = { ...textOfBatch(existing, stand), projects: ['Sheet 1', 'Sheet 2', ''] };
  stand.push(project(2, 'Sheet two'));
  // The page hears of it.
  await rerender({ tasks: [...stand] });
  await act(async () => result.current.mutate({ text, mode: 'open', picks: [] }));
  await waitFor(() => expect(result.current.isSuccess).toBe(true));
  // Week 2 already has the colleague's project when the form is saved, so nothing is created. That
  // project takes the title typed here, and its change carries the title alone.
  expect(written[0]).not.toHaveBeenCalled();
  expect(written[1]).toHaveBeenCalledWith(
    expect.stringContaining('/tasks/'),
    expect.objectContaining({ body: { title: 'Sheet 2' } }),
  );
});

// In both cases the batch is free now and the teacher picks the other way of paying along with a
// fee. The second already has the same amount announced for February, which must not make the new
// choice look like no change.
test.each([
  ['a free day that goes on as a class', { endsOn: startsOn, feeMode: 'one_time' }, 'monthly'],
  [
    'a free class that was to cost something from next month on',
    { endsOn: null, feeMode: 'monthly', upcomingFee: { from: '2027-02', feePaise: 80_000 } },
    'one_time',
  ],
] as const)('%s is paid as its teacher picks', async (_, kept, feeMode) => {
  const existing = {
    ...emptyBatch,
    id: 'b',
    startsOn,
    feePaise: 0,
    trial: { kind: 'none' },
    status: 'open',
    ...kept,
  } as unknown as BatchDetail;
  const response = { ok: true, status: 200 };
  spyOnApi('GET').mockResolvedValue({ data: existing, response });
  const saved = spyOnApi('PATCH').mockResolvedValue({ data: existing, response });
  const client = new QueryClient();
  const { result } = await renderHook(() => useSaveBatch({ communityId: 'c', existing, tasks: [] }), {
    wrapper: ({ children }) => <QueryClientProvider client={client}>{children}</QueryClientProvider>,
  });
  // The last day is cleared and 800 rupees are typed, which are 80,000 paise. The weekday is
  // needed because the batch is no longer a class of one day.
  const text: BatchText = { ...textOfBatch(existing, []), endsOn: '', days: ['MO'], fee: '800', feeMode };
  await act(async () => result.current.mutateAsync({ text, mode: 'open', picks: [] }));
  // The second argument of the last change holds what was sent. The picked way must be in it, not
  // the one the batch had while it was free.
  expect(saved.mock.lastCall![1]).toMatchObject({ body: { feePaise: 80_000, feeMode } });
});

/** The projects that a form has made. */
async function projectsOf(
  options: Omit<Parameters<typeof useSaveBatch>[0], 'communityId'>,
  text: Partial<BatchText>,
) {
  const response = { ok: true, status: 200 };
  const made: NewTask[] = [];
  spyOnApi('GET').mockResolvedValue({ data: { batches: [] }, response });
  // The batch itself is posted too, so only paths that end in tasks are kept. Both get the same
  // answer, which carries an id for the batch.
  spyOnApi('POST').mockImplementation(async (path: string, { body }: { body: NewTask }) => {
    if (path.endsWith('/tasks')) made.push(body);
    return { data: { id: 'next', productId: 'p' }, response };
  });
  const client = new QueryClient();
  const { result } = await renderHook(() => useSaveBatch({ communityId: 'c', ...options }), {
    wrapper: ({ children }) => <QueryClientProvider client={client}>{children}</QueryClientProvider>,
  });
  // The test's own fields come last and so win over the common ones. The start is a Monday, three
  // months after the earlier run used below.
  const typed = { ...emptyBatch, startsOn: '2026-04-06', weeks: 4, hasProjects: true, ...text };
  await act(async () => result.current.mutateAsync({ text: typed, mode: 'draft', picks: [] }));
  return made;
}

test('each week of the next run has its own brief, also where all projects have one title', async () => {
  const previous = { id: 'last', startsOn: '2026-01-05', weeks: 4 } as BatchDetail;
  const briefs = ['A menu', 'A quiz', 'A shop'];
  // All three have one title, so only their due dates, at the end of weeks 1 to 3, can tell which
  // brief goes where. The second was set to take video alone, and that choice must be kept; the
  // others have a plain pair that gives way to the present default.
  const tasks = briefs.map((instructions, at) => ({
    id: instructions,
    title: 'Project',
    instructions,
    accepts: at === 1 ? ['video'] : ['file', 'link'],
    dueAt: projectDueAt(previous.startsOn, at + 1),
  })) as Task[];
  const made = await projectsOf(
    { tasks, previous, niche: 'arts_crafts' },
    { projects: ['Project', 'Project', 'Project', 'New'] },
  );
  // Week 4 had no project in the earlier run, so its brief is null and not borrowed from another
  // week.
  expect(made.map(({ instructions }) => instructions)).toEqual([...briefs, null]);
  // What nobody has chosen takes photos now, too.
  expect(made.map(({ accepts }) => accepts.includes('image'))).toEqual([true, false, true, true]);
});

// With no earlier run to follow, the niche decides. Music and dance add video and audio to the
// three that the other two share, and the order is checked as well.
test.each([
  ['arts_crafts', ['link', 'image', 'file']],
  ['music_dance', ['link', 'image', 'file', 'video', 'audio']],
  ['coding_skills', ['link', 'image', 'file']],
] as const)('a weekly project of %s takes what people make there', async (niche, accepts) => {
  const [made] = await projectsOf({ tasks: [], niche }, { projects: ['Your own piece'] });
  expect(made!.accepts).toEqual(accepts);
});
