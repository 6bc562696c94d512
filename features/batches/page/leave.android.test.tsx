import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { renderHook } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';
import { Alert } from 'react-native';

import type { BatchPlace } from '@/contract/batches';
import { includedGroupsQuery } from '@/features/selling/includedGroups';

import { useLeave } from './pieces';

const place: BatchPlace = {
  placeId: 'mine',
  status: 'active',
  paidUp: true,
  awaitingFirstPayment: false,
  feeDue: null,
  currentFee: null,
  participantName: null,
  consent: null,
  hasWork: false,
};
const batch = {
  id: 'yoga',
  productId: 'p',
  groupId: null,
  feePaise: 80_000,
  trial: { kind: 'none' },
} as const;

test.each([
  ['comes with it', 1, true],
  ['does not', 0, false],
])('whoever leaves a class reads first that a group closes that %s', async (_, count, isTold) => {
  const alert = jest.spyOn(Alert, 'alert').mockImplementation();
  const client = new QueryClient({ defaultOptions: { queries: { staleTime: Infinity, gcTime: Infinity } } });
  const group = { groupId: 'g', name: 'Mornings', type: 'premium' as const, accessDays: null };
  const groups = Array.from({ length: count }, () => group);
  client.setQueryData(includedGroupsQuery('c', 'p').queryKey, { groups, startsAt: null });
  const wrapper = ({ children }: PropsWithChildren) => (
    <QueryClientProvider client={client}>{children}</QueryClientProvider>
  );
  const { result } = await renderHook(() => useLeave({ communityId: 'c', batch, place }), { wrapper });
  result.current.ask();
  expect(String(alert.mock.lastCall?.[1]).includes('close to you, too')).toBe(isTold);
});
