import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, render, screen } from '@testing-library/react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';

import { testsQuery } from '@/core/queries/tests';
import { spyOnApi } from '@/scripts/lib/spyOnApi';

import { TestsHome } from './TestsHome';

jest.mock('expo-router', () => ({
  ...jest.requireActual('expo-router'),
  useRouter: () => ({}),
  useNavigation: () => ({ isFocused: () => true }),
  useFocusEffect: () => undefined,
  useLocalSearchParams: () => ({ id: 'c' }),
}));

const none = { top: 0, left: 0, right: 0, bottom: 0 };
const metrics = { frame: { x: 0, y: 0, width: 390, height: 800 }, insets: none };

test('today’s quiz and the tests stand above the quizzes of earlier days, the newest of which comes first', async () => {
  const DAY = 86_400_000;
  const test = (title: string, kind: string, daysAgo: number, attempted = false) => {
    const opensAt = new Date(Date.now() - daysAgo * DAY).toISOString();
    const told = { id: title, title, kind, attempted, opensAt, publishedAt: opensAt };
    return { ...told, state: 'open', durationS: 60, questionCount: 1 };
  };
  const tests = [
    test('Quiz 1', 'daily_quiz', 2),
    test('Quiz 2', 'daily_quiz', 1, true),
    test('Quiz 3', 'daily_quiz', 0),
    test('Mock 1', 'series', 3, true),
    test('Mock 2', 'series', 2, true),
    test('Mock 3', 'series', 1),
    test('Mock 4', 'series', 0),
  ];
  spyOnApi('GET').mockImplementation(async () => ({ data: { series: [], communities: [] } }) as never);
  const client = new QueryClient({ defaultOptions: { queries: { staleTime: Infinity, gcTime: Infinity } } });
  client.setQueryData(testsQuery('c').queryKey, tests as never);
  await render(
    <SafeAreaProvider initialMetrics={metrics}>
      <QueryClientProvider client={client}>
        <TestsHome />
      </QueryClientProvider>
    </SafeAreaProvider>,
  );
  await act(async () => {});
  const titles = screen
    .getAllByLabelText(/^(Quiz|Mock) \d/)
    .map(({ props }) => props.accessibilityLabel.slice(0, 'Mock 1'.length));
  expect(titles).toEqual(['Quiz 3', 'Mock 4', 'Mock 3', 'Mock 2', 'Mock 1', 'Quiz 2', 'Quiz 1']);
});
