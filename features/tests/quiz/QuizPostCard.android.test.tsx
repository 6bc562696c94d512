/*
 * Plays the card from "Answer now" onwards, with spies in place of the API's methods. Each test
 * puts the quiz into the query cache first, so the first render already has its button, and the
 * same quiz comes back from later reads. The cases are a correction during a run, an answer that
 * is slower than the clock, and a question that is gone. The first two move a fake clock by hand;
 * the third has no time limit and runs on the real one.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, fireEvent, render, screen } from '@testing-library/react-native';

import { testDetailQuery } from '@/core/queries/tests';
import { spyOnApi } from '@/scripts/lib/spyOnApi';

import { QuizPostCard } from './QuizPostCard';

afterEach(() => jest.useRealTimers());

test('a quiz that is corrected while it is answered is read again, also once a read was lost', async () => {
  jest.useFakeTimers();
  // Counts from the faked clock, so the moments agree with the timers that the test moves.
  const at = (seconds: number) => new Date(Date.now() + seconds * 1000).toISOString();
  const run = (body: string) => ({
    id: 'run',
    serverNow: at(0),
    endsAt: at(600),
    questions: [{ id: 'q', body, options: ['12', '13'] }],
  });
  // Reassigned further down: the GET spy reads this variable at each call, so a refetch after the
  // correction gets the corrected quiz too.
  let quiz = {
    id: 't',
    title: 'Quiz',
    state: 'open',
    locked: false,
    myAttempts: [],
    correctedAt: null as string | null,
  };
  const post = spyOnApi('POST').mockImplementation(
    async () => ({ data: run('How many are a dozn?') }) as never,
  );
  // While this holds, reading the attempt fails as a dropped connection does; reading the quiz
  // still works.
  let isLost = true;
  spyOnApi('GET').mockImplementation(async (path: never) => {
    if (!(path as string).includes('/attempts/')) return { data: quiz } as never;
    if (isLost) throw new TypeError('Network request failed');
    return { data: { state: 'in_progress', run: run('How many are a dozen?') } } as never;
  });
  const client = new QueryClient({ defaultOptions: { queries: { staleTime: Infinity, gcTime: Infinity } } });
  const { queryKey } = testDetailQuery('c', 't');
  client.setQueryData(queryKey, quiz as never);
  await render(
    <QueryClientProvider client={client}>
      <QuizPostCard communityId="c" testId="t" />
    </QueryClientProvider>,
  );
  await act(async () => {
    fireEvent.press(screen.getByText('Answer now'));
    await jest.advanceTimersByTimeAsync(1000);
  });
  expect(screen.getByText('How many are a dozn?')).toBeTruthy();
  await act(async () => {
    // The correction reaches the card through the cache. The first half second passes while reads
    // are lost, the 20 seconds after it leave room for another try.
    quiz = { ...quiz, correctedAt: at(0) };
    client.setQueryData(queryKey, quiz as never);
    await jest.advanceTimersByTimeAsync(500);
    isLost = false;
    await jest.advanceTimersByTimeAsync(20_000);
  });
  expect(screen.getByText('How many are a dozen?')).toBeTruthy();
  // The corrected text has to come from reading the same attempt, not from starting a second one.
  expect(post).toHaveBeenCalledTimes(1);
});

test('an answer that is on its way when the time ends arrives before the quiz is handed in', async () => {
  jest.useFakeTimers();
  const at = (seconds: number) => new Date(Date.now() + seconds * 1000).toISOString();
  const questions = [{ id: 'q', body: 'How many are a dozen?', options: ['12', '13'] }];
  const run = { id: 'run', serverNow: at(0), endsAt: at(10), questions };
  const quiz = { id: 't', title: 'Quiz', state: 'open', locked: false, myAttempts: [], correctedAt: null };
  // The order in which requests reach the server: "attempts" for the start, "answer", and
  // "submit".
  const arrived: string[] = [];
  spyOnApi('POST').mockImplementation(async (path: never) => {
    arrived.push((path as string).split('/').at(-1)!);
    return { data: run } as never;
  });
  spyOnApi('PUT').mockImplementation(async () => {
    // Logged after the wait, as it arrives then. Pressed at second 8 of 10, the answer lands at
    // about second 13, three seconds after the time is over.
    await new Promise((resolve) => setTimeout(resolve, 5000));
    arrived.push('answer');
    return { data: {} } as never;
  });
  spyOnApi('GET').mockImplementation(async () => ({ data: quiz }) as never);
  const client = new QueryClient({ defaultOptions: { queries: { staleTime: Infinity, gcTime: Infinity } } });
  client.setQueryData(testDetailQuery('c', 't').queryKey, quiz as never);
  await render(
    <QueryClientProvider client={client}>
      <QuizPostCard communityId="c" testId="t" />
    </QueryClientProvider>,
  );
  await act(async () => {
    fireEvent.press(screen.getByText('Answer now'));
    await jest.advanceTimersByTimeAsync(8000);
  });
  await act(async () => fireEvent.press(screen.getByText('12')));
  // One second per act, so that renders and effects settle between the ticks, as they would on a
  // phone.
  for (let second = 0; second < 10; second += 1) await act(() => jest.advanceTimersByTimeAsync(1000));
  // A submit sent at second 10 would stand before "answer" here. What follows the first three is
  // left open.
  expect(arrived.slice(0, 3)).toEqual(['attempts', 'answer', 'submit']);
});

test('who is at a question that its teacher takes out goes on with the next one', async () => {
  const questions = ['Red or blue?', 'Up or down?'].map((body) => ({
    id: body,
    body,
    options: ['Yes', 'No'],
  }));
  const at = new Date().toISOString();
  const quiz = { id: 't', title: 'Quiz', state: 'open', locked: false, myAttempts: [], correctedAt: null };
  spyOnApi('POST').mockResolvedValue({ data: { id: 'run', serverNow: at, endsAt: null, questions } });
  // The shape in which the API client hands back a refused request: the body under error, beside
  // the response with its status.
  const gone = {
    error: { error: { code: 'attempt.not_found', message: 'Gone' } },
    response: { status: 404 },
  };
  spyOnApi('PUT').mockResolvedValue(gone);
  spyOnApi('GET').mockResolvedValue({ data: quiz });
  const kept = { staleTime: Infinity, gcTime: Infinity };
  // Without an end to their keeping, neither queries nor mutations leave a cleanup timer running
  // on the real clock after the test.
  const client = new QueryClient({ defaultOptions: { queries: kept, mutations: { gcTime: Infinity } } });
  client.setQueryData(testDetailQuery('c', 't').queryKey, quiz as never);
  await render(
    <QueryClientProvider client={client}>
      <QuizPostCard communityId="c" testId="t" />
    </QueryClientProvider>,
  );
  await fireEvent.press(screen.getByText('Answer now'));
  await fireEvent.press(await screen.findByText('Yes'));
  expect(await screen.findByText('Up or down?')).toBeTruthy();
});
