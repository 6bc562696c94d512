import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook, waitFor } from '@testing-library/react-native';

import type { Tournament, TournamentChange } from '@/contract/tournaments';
import { spyOnApi } from '@/scripts/lib/spyOnApi';

import * as calls from '../tournamentCalls';
import type { EditedRound } from './rounds';
import { useRunning } from './useRunning';

// It belongs to a page of the router.
jest.mock('@/kit/layout/useLeaveQuestion', () => ({ useLeaveQuestion: () => ({ hold: () => undefined }) }));

const wins = (match: number) => (rounds: EditedRound[]) =>
  rounds.map((round) => ({
    ...round,
    matches: round.matches.map((each, at) => (at === match ? { ...each, winner: 0 as const } : each)),
  }));

test('what is changed while a save is on its way is still to be saved', async () => {
  const matches = ['Reds', 'Greens'].map((a) => ({ a, b: 'Blues', winner: null }));
  const t = { id: 't', status: 'live', bracket: [{ name: 'Final', matches }] } as unknown as Tournament;
  spyOnApi('GET').mockImplementation(async () => ({ data: t, response: { ok: true, status: 200 } }));
  const answer = Promise.withResolvers<Tournament>();
  const sent: TournamentChange[] = [];
  jest.spyOn(calls, 'changeTournament').mockImplementation((_, change) => {
    sent.push(change);
    return answer.promise;
  });
  const client = new QueryClient();
  const { result } = await renderHook(() => useRunning('c', t), {
    wrapper: ({ children }) => <QueryClientProvider client={client}>{children}</QueryClientProvider>,
  });
  await act(async () => {
    result.current.set({ streamUrl: 'https://x.in' });
    result.current.setRounds(wins(0));
  });
  await act(async () => result.current.save());
  await waitFor(() => expect(sent).toHaveLength(1));
  await act(async () => {
    result.current.set({ roomId: '77', password: 'p' });
    result.current.setRounds(wins(1));
  });
  await act(async () => answer.resolve(t));
  expect(result.current).toMatchObject({
    isChanged: true,
    text: { roomId: '77', password: 'p', streamUrl: '' },
    rounds: [{ matches: [{ winner: 0 }, { winner: 0 }] }],
  });
});
