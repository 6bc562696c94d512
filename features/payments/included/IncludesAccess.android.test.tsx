import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { render, screen } from '@testing-library/react-native';

import { groupsQuery } from '@/core/queries/groups';
import { includedGroupsQuery } from '@/features/selling/includedGroups';

import { IncludesAccess } from './IncludesAccess';

const inDays = (days: number) => new Date(Date.now() + days * 86_400_000).toISOString();

test.each([
  ['closes before its days are over', 70, /^Until /],
  ['is there for all of them', 90, /^56 days, counted from the start on /],
])(
  'whoever joins a class three weeks ahead reads how long its group is theirs: it %s',
  async (_, ends, text) => {
    const client = new QueryClient({
      defaultOptions: { queries: { staleTime: Infinity, gcTime: Infinity } },
    });
    const group = { groupId: 'g', name: 'Practice', type: 'premium' as const, accessDays: 56 };
    client.setQueryData(includedGroupsQuery('c', 'p').queryKey, { groups: [group], startsAt: inDays(21) });
    client.setQueryData(groupsQuery('c').queryKey, [{ id: 'g', endsAt: inDays(ends) }] as never);
    await render(
      <QueryClientProvider client={client}>
        <IncludesAccess communityId="c" productId="p" />
      </QueryClientProvider>,
    );
    expect(screen.getByText(text)).toBeTruthy();
  },
);

test.each([
  ['a monthly class', true, 'For as long as you’re in the class'],
  ['a course', false, 'For life'],
])('whoever pays for %s reads how long a group that comes with it stays open', async (_, isMonthly, text) => {
  const client = new QueryClient({ defaultOptions: { queries: { staleTime: Infinity, gcTime: Infinity } } });
  const group = { groupId: 'g', name: 'Practice', type: 'premium' as const, accessDays: null };
  client.setQueryData(includedGroupsQuery('c', 'p').queryKey, { groups: [group], startsAt: null });
  client.setQueryData(groupsQuery('c').queryKey, []);
  await render(
    <QueryClientProvider client={client}>
      <IncludesAccess communityId="c" productId="p" isMonthlyClass={isMonthly} />
    </QueryClientProvider>,
  );
  expect(screen.getByText(text)).toBeTruthy();
});
