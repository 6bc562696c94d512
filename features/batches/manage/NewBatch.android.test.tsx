/*
 * Renders the batch form against a faked GET and checks what it starts with and what it says: the
 * groups a following batch takes along, the children switch of a new one, and the sentence that
 * appears when the fee of a batch with members changes. The modules around the form are stubs,
 * while its own state and queries run for real. The stubbed groups card draws nothing and leaves
 * its `pending` prop in a module variable instead, which the first test reads.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';

import type { IncludedGroupPick } from '@/contract/includedGroups';
import { spyOnApi } from '@/scripts/lib/spyOnApi';

import { emptyBatch } from './batchForm';
import { NewBatch } from './NewBatch';

/**
 * Jest hoists the `jest.mock` calls, and its Babel plugin lets a factory reach an outer variable
 * like this one only if the name begins with `mock`.
 */
let mockPending: readonly IncludedGroupPick[] | undefined;
jest.mock('@/device/pictures/openPicker', () => ({}));
jest.mock('expo-router', () => ({ useRouter: () => ({}) }));
jest.mock('@/core/communities/useMay', () => ({ useMay: () => () => true }));
jest.mock('@/kit/layout/useLeaveQuestion', () => ({ useLeaveQuestion: () => ({}) }));
jest.mock('@/features/selling/sellGate', () => ({
  useAskToVerify: () => jest.fn(),
  useCannotSellYet: () => false,
}));
jest.mock('@/features/payments/owner/useYouKeep', () => ({ useYouKeep: () => null }));
jest.mock('@/features/selling/HeldPriceNote', () => ({ HeldPriceNote: () => null }));
jest.mock('@/features/studio/details/DetailsField', () => ({ DetailsField: () => null }));
jest.mock('@/features/studio/ManagePage', () => ({
  ManagePage: ({ children }: { children: unknown }) => children,
}));
jest.mock('@/features/selling/IncludedGroupsCard', () => ({
  IncludedGroupsCard({ pending }: { pending: typeof mockPending }) {
    mockPending = pending;
    return null;
  },
}));

test.each([
  ['a free batch brings nobody into a group that is paid for', 0, ['invited']],
  ['a batch with a fee brings all its groups along', 50_000, ['invited', 'paid']],
])('the next run of %s', async (_, feePaise, groupIds) => {
  // The variable outlives a case, so without this the wait below could look at what the last case
  // left.
  mockPending = undefined;
  const groups = [
    { id: 'invited', type: 'private', joinMode: 'invite', archivedAt: null },
    { id: 'paid', type: 'premium', joinMode: 'payment', archivedAt: null },
  ];
  // Keyed by the last segment of the path template, so the batch itself stands under '{batchId}'.
  // A path without an entry gets an empty object.
  const answers: Record<string, object> = {
    tasks: { tasks: [] },
    groups: { groups },
    'included-groups': { groups: groups.map(({ id }) => ({ groupId: id, accessDays: null })) },
    '{batchId}': {
      ...emptyBatch,
      id: 'b',
      productId: 'p',
      feePaise,
      trial: { kind: 'none' },
      status: 'open',
    },
  };
  spyOnApi('GET').mockImplementation(async (path: string) => ({
    data: answers[path.split('/').at(-1)!] ?? {},
    response: { ok: true, status: 200 },
  }));
  // A new client for each case shares no cache, and an infinite `gcTime` sets no clean-up timer
  // that could outlast the test.
  const client = new QueryClient({ defaultOptions: { queries: { gcTime: Infinity } } });
  const { unmount } = await render(
    <QueryClientProvider client={client}>
      <NewBatch communityId="c" previousBatchId="b" />
    </QueryClientProvider>,
  );
  await waitFor(() => expect(mockPending?.map(({ groupId }) => groupId)).toEqual(groupIds));
  await unmount();
});

test.each([
  ['where parents meet, a new class is for their children', 'parenting_kids', true],
  ['anywhere else its teacher says so', 'wellness', false],
])('%s', async (_, niche, isOn) => {
  spyOnApi('GET').mockImplementation(async () => ({
    data: { id: 'c', niche, groups: [], communities: [] },
    response: { ok: true, status: 200 },
  }));
  const client = new QueryClient({ defaultOptions: { queries: { gcTime: Infinity } } });
  const { unmount } = await render(
    <QueryClientProvider client={client}>
      <NewBatch communityId="c" />
    </QueryClientProvider>,
  );
  const forChildren = await screen.findByRole('switch', { name: 'It is for children' });
  expect(forChildren.props.accessibilityState.checked).toBe(isOn);
  await unmount();
});

// In the last case the fee is not touched: clearing the end turns one day into weeks, and the
// sentence comes from the new way of paying. The one day already paid for does not count as a
// whole course, hence "from next month on".
test.each([
  ['a class that is paid by the month', 'monthly', 120_000, /from next month on/],
  ['a course that is paid once', 'one_time', 120_000, /pays no more than before/],
  ['a free course', 'one_time', 0, /pays no more than before/],
  ['a day that becomes weeks', 'one_time', 50_000, /from next month on/, '2026-01-05'],
] as const)(
  'who changes the fee of %s reads first what becomes of those who are in',
  async (_, feeMode, feePaise, says, onlyDay: string = '') => {
    const batch = {
      ...emptyBatch,
      id: 'b',
      startsOn: onlyDay,
      endsOn: onlyDay,
      feeMode,
      feePaise,
      seatsTaken: 3,
      trial: { kind: 'none' },
      projects: [],
    };
    spyOnApi('GET').mockImplementation(async (path: string) => ({
      data: path.endsWith('{batchId}') ? batch : { id: 'c', tasks: [], groups: [], communities: [] },
      response: { ok: true, status: 200 },
    }));
    const client = new QueryClient({ defaultOptions: { queries: { gcTime: Infinity } } });
    const { unmount } = await render(
      <QueryClientProvider client={client}>
        <NewBatch communityId="c" batchId="b" />
      </QueryClientProvider>,
    );
    const fee = await screen.findByLabelText('Fee');
    expect(screen.queryByText(says)).toBeNull();
    // 1500 rupees are 150_000 paise, which differs from both 120_000 and 0, so each typed case
    // counts as a new fee.
    if (onlyDay) await fireEvent.press(screen.getByText('Remove'));
    else await fireEvent.changeText(fee, '1500');
    expect(screen.getByText(says)).toBeTruthy();
    await unmount();
  },
);
