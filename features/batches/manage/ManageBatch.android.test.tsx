/*
 * Renders the manage page over a faked API with 140 coming classes and checks that the list stops
 * at the hundredth until the button for all classes is pressed. Navigation, permissions, sharing
 * and the parts of the page that do not matter here are replaced by stubs.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { fireEvent, render, screen } from '@testing-library/react-native';

import { spyOnApi } from '@/scripts/lib/spyOnApi';

import { emptyBatch } from './batchForm';
import { ManageBatch } from './ManageBatch';

jest.mock('expo-router', () => ({ useRouter: () => ({}) }));
jest.mock('@/core/communities/useMay', () => ({ useMay: () => () => true }));
jest.mock('@/features/share/useShareItem', () => ({ useShareItem: () => undefined }));
jest.mock('@/features/studio/ManagePage', () => ({
  ManagePage: ({ children }: { children: unknown }) => children,
}));
jest.mock('./PeopleAndFees', () => ({ PeopleAndFees: () => null }));

test('of a school year of classes the first hundred are drawn, and the others once they are asked for', async () => {
  const first = Date.parse('2027-01-05T12:30:00.000Z');
  // One class a day, numbered from 0, so 'Topic 99' is the hundredth and 'Topic 100' the first
  // that must be left out.
  const sessions = Array.from({ length: 140 }, (_, day) => ({
    id: `class ${day}`,
    topic: `Topic ${day}`,
    startsAt: new Date(first + day * 86_400_000).toISOString(),
    joinOpensAt: new Date(first).toISOString(),
    cancelledAt: null,
  }));
  const batch = { ...emptyBatch, id: 'b', status: 'open', feePaise: 0, seatsTaken: 3 };
  // Paths are told apart by their ending; just the 'upcoming' read gets the classes, so no past
  // ones mix in.
  spyOnApi('GET').mockImplementation(
    async (path: string, { params }: { params: { query?: { when?: string } } }) => ({
      data: path.endsWith('/sessions')
        ? { sessions: params.query?.when === 'upcoming' ? sessions : [] }
        : path.endsWith('{batchId}')
          ? batch
          : {},
      response: { ok: true, status: 200 },
    }),
  );
  // With an infinite gcTime the client sets no clean-up timer that could keep Jest waiting after
  // the test.
  const client = new QueryClient({ defaultOptions: { queries: { gcTime: Infinity } } });
  const { unmount } = await render(
    <QueryClientProvider client={client}>
      <ManageBatch communityId="c" batchId="b" />
    </QueryClientProvider>,
  );
  // Waiting for the last drawn class first proves that the list has come, so the absence checked
  // next means something.
  await screen.findByText('Topic 99');
  expect(screen.queryByText('Topic 100')).toBeNull();
  await fireEvent.press(screen.getByText('All classes'));
  expect(screen.getByText('Topic 139')).toBeTruthy();
  await unmount();
});
