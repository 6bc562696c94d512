import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';

import { tasksQuery } from '@/core/queries/tasks';
import { spyOnApi } from '@/scripts/lib/spyOnApi';

import { HubTasksPage } from './HubTasksPage';

jest.mock('expo-router', () => ({
  ...jest.requireActual('expo-router'),
  useRouter: () => ({}),
  useNavigation: () => ({ isFocused: () => true }),
  useFocusEffect: () => undefined,
}));

const none = { top: 0, left: 0, right: 0, bottom: 0 };
const metrics = { frame: { x: 0, y: 0, width: 390, height: 800 }, insets: none };

test('of a year of homework the first is drawn, and more of it when it is asked for', async () => {
  const tasks = Array.from({ length: 60 }, (_, at) => ({
    id: String(at),
    title: `Homework ${at}`,
    publishedAt: '2026-01-05T10:00:00.000Z',
  }));
  spyOnApi('GET').mockImplementation(async () => ({ data: { communities: [] } }) as never);
  const client = new QueryClient({ defaultOptions: { queries: { staleTime: Infinity, gcTime: Infinity } } });
  client.setQueryData(tasksQuery('c').queryKey, tasks as never);
  await render(
    <SafeAreaProvider initialMetrics={metrics}>
      <QueryClientProvider client={client}>
        <HubTasksPage communityId="c" communityName="Clay" creator={false} onBack={() => undefined} />
      </QueryClientProvider>
    </SafeAreaProvider>,
  );
  await act(async () => {});
  const drawn = () => screen.getAllByLabelText(/^Homework \d/).length;
  expect(drawn()).toBe(20);
  await act(async () => fireEvent.press(screen.getByText('More')));
  expect(drawn()).toBe(40);
});
