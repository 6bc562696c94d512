import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';

import { testDetailQuery } from '@/core/queries/tests';
import { planKey } from '@/core/queries/whatsOn';
import { spyOnApi } from '@/scripts/lib/spyOnApi';

import { Start } from './Start';

const mockReplace = jest.fn();
jest.mock('expo-router', () => ({
  ...jest.requireActual('expo-router'),
  useRouter: () => ({ replace: mockReplace }),
  useNavigation: () => ({ isFocused: () => true }),
  useFocusEffect: () => undefined,
  Redirect: ({ href }: { href: string }) => void mockReplace(href),
}));

const HOUR = 3_600_000;
const none = { top: 0, left: 0, right: 0, bottom: 0 };
const metrics = { frame: { x: 0, y: 0, width: 390, height: 800 }, insets: none };

afterEach(() => jest.useRealTimers());

const drawStart = (client = new QueryClient()) =>
  render(
    <SafeAreaProvider initialMetrics={metrics}>
      <QueryClientProvider client={client}>
        <Start communityId="c" testId="t" practice={null} />
      </QueryClientProvider>
    </SafeAreaProvider>,
  );

test('a running test has the time that the platform gives it, however the phone’s clock is set', async () => {
  jest.useFakeTimers();
  let ahead = 0;
  const platformNow = () => Date.now() - ahead;
  const end = Date.now() + 60_000;
  const iso = (time: number) => new Date(time).toISOString();
  let questions = ['q', 'r'].map((id) => ({ id, body: 'Why?', options: ['a', 'b'] }));
  const run = () => ({ id: 'run', serverNow: iso(platformNow()), endsAt: iso(end), questions });
  const post = spyOnApi('POST').mockImplementation(async () => ({ data: run() }));
  spyOnApi('GET').mockImplementation(async (path: never) => {
    if (!(path as string).includes('/attempts/')) return { data: { id: 't', myAttempts: [] } };
    return { data: platformNow() < end ? { state: 'in_progress', run: run() } : { state: 'submitted' } };
  });
  const client = new QueryClient({ defaultOptions: { queries: { gcTime: Infinity } } });
  client.setQueryData(planKey, { groups: [] } as never);
  await drawStart(client);
  const wait = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));
  await wait(1000);
  await fireEvent.press(screen.getByText('Next'));
  // Its teacher takes the second question out.
  questions = questions.slice(0, 1);
  for (const change of [HOUR, -HOUR, -HOUR]) {
    jest.setSystemTime(Date.now() + change);
    ahead += change;
    await wait(5000);
    expect(screen.getByRole('timer').props['aria-label']).toMatch(/^0:[45]\d left$/);
  }
  expect(post).toHaveBeenCalledTimes(1);
  await wait(50_000);
  expect(mockReplace).toHaveBeenCalledWith('/community/c/tests/result/run');
  // Home has it no longer.
  expect(client.getQueryState(planKey)?.isInvalidated).toBe(true);
});

test('a start whose answer was lost may have begun the test: its page is read again, and nobody hears that it has not', async () => {
  spyOnApi('POST').mockResolvedValue({ response: Response.error() });
  const client = new QueryClient({ defaultOptions: { queries: { gcTime: Infinity } } });
  const { queryKey } = testDetailQuery('c', 't');
  client.setQueryData(queryKey, { id: 't', inProgressAttemptId: null } as never);
  await drawStart(client);
  expect(await screen.findByText(/if the test has begun, its clock is running/)).toBeTruthy();
  expect(client.getQueryState(queryKey)?.isInvalidated).toBe(true);
});
