import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, render, screen } from '@testing-library/react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';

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

test('a running test has the time that the platform gives it, however the phone’s clock is set', async () => {
  jest.useFakeTimers();
  let ahead = 0;
  const platformNow = () => Date.now() - ahead;
  const end = Date.now() + 60_000;
  const iso = (time: number) => new Date(time).toISOString();
  const questions = [{ id: 'q', body: 'Why?', options: ['a', 'b'] }];
  const run = () => ({ id: 'run', serverNow: iso(platformNow()), endsAt: iso(end), questions });
  const post = spyOnApi('POST').mockImplementation(async () => ({ data: run() }));
  spyOnApi('GET').mockImplementation(async (path: never) => {
    if (!(path as string).includes('/attempts/')) return { data: { id: 't', myAttempts: [] } };
    return { data: platformNow() < end ? { state: 'in_progress', run: run() } : { state: 'submitted' } };
  });
  await render(
    <SafeAreaProvider initialMetrics={metrics}>
      <QueryClientProvider client={new QueryClient()}>
        <Start communityId="c" testId="t" practice={null} />
      </QueryClientProvider>
    </SafeAreaProvider>,
  );
  const wait = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));
  await wait(1000);
  for (const change of [HOUR, -HOUR, -HOUR]) {
    jest.setSystemTime(Date.now() + change);
    ahead += change;
    await wait(5000);
    expect(screen.getByRole('timer').props['aria-label']).toMatch(/^0:[45]\d left$/);
  }
  expect(post).toHaveBeenCalledTimes(1);
  await wait(50_000);
  expect(mockReplace).toHaveBeenCalledWith('/community/c/tests/result/run');
});
