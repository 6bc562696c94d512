import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { render } from '@testing-library/react-native';

import type { BatchPlace } from '@/contract/batches';

import { ConsentCard } from './MemberBlocks';

const place: BatchPlace = {
  placeId: 'ved',
  status: 'active',
  paidUp: true,
  awaitingFirstPayment: false,
  feeDue: null,
  currentFee: null,
  participantName: 'Ved',
  consent: { guardianName: 'Arjun Patel', consentedAt: '2026-03-02T04:10:00Z' },
  hasWork: false,
};
const batch = {
  id: 'puzzles',

  groupId: null,
  feePaise: 60_000,
  trial: { kind: 'none' },
} as const;

test.each([
  ['active', 'Ved’s place'],
  ['left', 'Your consent · Ved'],
] as const)('of a child whose place is %s, parents read “%s”', async (status, title) => {
  const { getByText } = await render(
    <QueryClientProvider client={new QueryClient()}>
      <ConsentCard communityId="chalk" batch={batch} place={{ ...place, status }} />
    </QueryClientProvider>,
  );
  expect(getByText(title)).toBeTruthy();
});
