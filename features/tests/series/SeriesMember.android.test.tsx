/*
 * Renders SeriesMember with routing and GET requests replaced, and checks what it reads and shows.
 * One test covers the button of a begun attempt, the other the number of detail requests for a
 * long series.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, render, screen } from '@testing-library/react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';

import type { Test, TestSeries } from '@/contract/tests';
import { spyOnApi } from '@/scripts/lib/spyOnApi';

import { SeriesMember } from './SeriesMember';

// The rest of the module stays real; only these hooks, which need a mounted navigator, are
// replaced.
jest.mock('expo-router', () => ({
  ...jest.requireActual('expo-router'),
  useRouter: () => ({}),
  useNavigation: () => ({ isFocused: () => true }),
  useFocusEffect: () => undefined,
  useLocalSearchParams: () => ({ id: 'c' }),
}));

const none = { top: 0, left: 0, right: 0, bottom: 0 };
/**
 * Given up front, since the provider draws no children until it has insets, and no native side
 * measures them here.
 */
const metrics = { frame: { x: 0, y: 0, width: 390, height: 800 }, insets: none };

afterEach(() => jest.restoreAllMocks());

/**
 * Each call gets its own client, so no cached answer passes between tests. An infinite `gcTime`
 * sets no clean-up timer that could outlive the run.
 */
async function draw(series: TestSeries) {
  await render(
    <SafeAreaProvider initialMetrics={metrics}>
      <QueryClientProvider client={new QueryClient({ defaultOptions: { queries: { gcTime: Infinity } } })}>
        <SeriesMember series={series} top={null} />
      </QueryClientProvider>
    </SafeAreaProvider>,
  );
  // Lets the mocked answers arrive and their state updates settle before anything is checked.
  await act(async () => {});
}

test('whoever is in the middle of a test goes on with it from its series', async () => {
  const test = { id: 't', title: 'Day 1', attempted: false, state: 'open' } as Test;
  const detail = { ...test, inProgressAttemptId: 'a', rows: [], names: {}, communities: [] };
  spyOnApi('GET').mockImplementation(async () => ({ data: detail }) as never);
  await draw({ productId: 'p', name: 'A year', locked: false, tests: [test], testCount: 1 } as TestSeries);
  expect(await screen.findByText('Go on')).toBeTruthy();
});

test('of a series with a test each day the last results are read, not one by one those of the whole year', async () => {
  const tests = Array.from({ length: 200 }, (_, day) => {
    // `Date.UTC` carries days past the end of a month: `day` 199 asks for 200 January, which is 19
    // July.
    const opensAt = new Date(Date.UTC(2026, 0, 1 + day)).toISOString();
    return {
      id: `t${day}`,
      title: `Day ${day}`,
      attempted: true,
      state: 'open',
      opensAt,
      maxScore: 10,
    } as Test;
  });
  const get = spyOnApi('GET').mockImplementation(
    async () => ({ data: { rows: [], names: {}, communities: [] } }) as never,
  );
  const series = { productId: 'p', name: 'A year', locked: false, tests, testCount: 200 } as TestSeries;
  await draw(series);
  // An empty array flattens to nothing, so requests without a `testId` are not counted.
  const read = get.mock.calls.flatMap(([, options]) => {
    const { testId } =
      (options as { params?: { path?: { testId?: string } } } | undefined)?.params?.path ?? {};
    return testId ?? [];
  });
  // All 200 are attempted, so there is no next test to read, and the results begin with 20 rows.
  expect(read).toHaveLength(20);
  expect(screen.getByText('Day 199')).toBeTruthy();
});
