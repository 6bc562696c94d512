/*
 * Checks that a very full day is drawn in portions and that the right check-ins make up the first
 * one. It renders the block with 300 check-ins, counts the notes on screen, and asks for more
 * once.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, fireEvent, render, screen } from '@testing-library/react-native';

import type { Challenge, ChallengeCheckin } from '@/contract/challenge';

import { Today } from './challengeBlocks';

// Photos, routing and safe areas are replaced so that the block can render without native modules
// or a router.
jest.mock('@/media/private/PrivatePhotos', () => ({ PrivatePhotos: () => null }));
jest.mock('expo-router', () => ({ useRouter: () => ({}) }));
jest.mock(
  'react-native-safe-area-context',
  () => jest.requireActual('react-native-safe-area-context/jest/mock').default,
);

/**
 * Only the check-in at 0 is the reader's own. As the oldest, it would come last if the block
 * sorted by age alone.
 */
const sent = (at: number): ChallengeCheckin => ({
  id: String(at),
  alias: `Fan ${at}`,
  isMe: at === 0,
  note: `Run ${at}`,
  cheers: 0,
  cheered: false,
  amount: null,
  photoAssetId: null,
  aiLabelled: false,
  createdAt: '',
});

test('of a day with hundreds of check-ins the page draws a few, with the reader’s own and the newest', async () => {
  const todayCheckins = Array.from({ length: 300 }, (_, at) => sent(at));
  const challenge = { id: 'h', communityId: 'c', groupId: 'g', todayCheckins, checkedInToday: 300 };
  // With an endless gcTime the client sets no timers for cleaning up, which could otherwise keep
  // the test run alive.
  const client = new QueryClient({ defaultOptions: { queries: { gcTime: Infinity } } });
  await render(
    <QueryClientProvider client={client}>
      <Today challenge={challenge as unknown as Challenge} />
    </QueryClientProvider>,
  );
  const count = () => screen.getAllByText(/^Run /).length;
  expect(screen.getByText('Run 0')).toBeTruthy();
  expect(screen.getByText('Run 299')).toBeTruthy();
  // The reader's own comes first, followed by the 19 newest, 299 down to 281.
  expect(count()).toBe(20);
  await act(async () => fireEvent.press(screen.getByText('More')));
  // One press adds another portion of 20.
  expect(count()).toBe(40);
});
