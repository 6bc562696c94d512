import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { render } from '@testing-library/react-native';

import type { Task } from '@/contract/tasks';

import { TaskCard } from './MemberBlocks';

jest.mock('expo-router', () => ({
  useRouter: () => ({}),
  useGlobalSearchParams: () => ({}),
  usePathname: () => '/',
}));

const sunday = (hour: string) => Date.parse(`2026-03-08T${hour}:00+05:30`);

test.each([
  ['two days before', 'Due Sun', sunday('18:00') - 2 * 86_400_000],
  ['on the day itself', 'Due today, 7 pm', sunday('18:00')],
  ['after it', 'Due 8 Mar', sunday('19:10')],
])('%s, a test for Sunday at 7 says “%s”', async (_, words, now) => {
  const task = {
    id: 'ledger',
    title: 'Ledger',
    dueAt: '2026-03-08T13:30:00Z',
    accepts: ['photo'],
    mine: null,
  };
  const { getByText } = await render(
    <QueryClientProvider client={new QueryClient()}>
      <TaskCard communityId="accounts" task={task as unknown as Task} now={now} />
    </QueryClientProvider>,
  );
  expect(getByText(words)).toBeTruthy();
});
