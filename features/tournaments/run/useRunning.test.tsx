/*
 * Runs useRunning against a stored record that the tests can swap and saves that they answer by
 * hand. That lets them place an edit, a change from another device or a lost answer at an exact
 * point of a save. What is checked is the list of changes sent and the state that the hook shows
 * afterwards.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook, waitFor } from '@testing-library/react-native';

import type { Tournament, TournamentChange } from '@/contract/tournaments';
import { ApiError } from '@/core/api/ApiError';
import { spyOnApi } from '@/scripts/lib/spyOnApi';

import * as calls from '../tournamentCalls';
import { type EditedRound, newMatch, newRound } from './rounds';
import { useRunning } from './useRunning';

// It belongs to a page of the router.
jest.mock('@/kit/layout/useLeaveQuestion', () => ({ useLeaveQuestion: () => ({ hold: () => undefined }) }));

/**
 * Marks side 0 as the winner of the match at that place in every round, so an added round is
 * touched too.
 */
const wins = (match: number) => (rounds: EditedRound[]) =>
  rounds.map((round) => ({
    ...round,
    matches: round.matches.map((each, at) => (at === match ? { ...each, winner: 0 as const } : each)),
  }));

/** The creator's page, whose saves wait for an answer. */
async function openPage(stored: () => Tournament) {
  // Reads the record anew on each call: reassigning it in a test acts as a write from another
  // device.
  spyOnApi('GET').mockImplementation(async () => ({ data: stored(), response: { ok: true, status: 200 } }));
  const sent: TournamentChange[] = [];
  const answers: PromiseWithResolvers<Tournament>[] = [];
  // Each save gets its own open promise, in the same order as the list of sent changes.
  jest.spyOn(calls, 'changeTournament').mockImplementation((_, change) => {
    sent.push(change);
    answers.push(Promise.withResolvers());
    return answers.at(-1)!.promise;
  });
  const client = new QueryClient();
  // Read once: the hook keeps this first record as its prop even when the stored one changes
  // later.
  const opened = stored();
  const { result } = await renderHook(() => useRunning('c', opened), {
    wrapper: ({ children }) => <QueryClientProvider client={client}>{children}</QueryClientProvider>,
  });
  return { result, sent, answers };
}

const extra = [{ ...newMatch(), a: 'Reds' }];
const teams = ['Reds', 'Greens'];
/**
 * One round with a match per team; the arguments are the winners of the first and the second
 * match.
 */
const cupWith = (...winners: (0 | 1 | null)[]) =>
  ({
    id: 't',
    status: 'live',
    bracket: [{ name: 'Final', matches: teams.map((a, at) => ({ a, b: 'Blues', winner: winners[at]! })) }],
  }) as unknown as Tournament;

test('what is changed while a save is on its way is still to be saved', async () => {
  const t = cupWith(null, null);
  const { result, sent, answers } = await openPage(() => t);
  await act(async () => {
    result.current.set({ streamUrl: 'https://x.in' });
    result.current.setRounds(wins(0));
  });
  await act(async () => result.current.save());
  await waitFor(() => expect(sent).toHaveLength(1));
  // Typed after the first save took its snapshot, so its success must not clear these.
  await act(async () => {
    result.current.set({ roomId: '77', password: 'p' });
    result.current.setRounds(wins(1));
  });
  // The link was sent and is no longer held as touched, so the text falls back to the prop, which
  // has no link. The rounds stay because they differ from those that were sent.
  await act(async () => answers[0]!.resolve(t));
  expect(result.current).toMatchObject({
    isChanged: true,
    text: { roomId: '77', password: 'p', streamUrl: '' },
    rounds: [{ matches: [{ winner: 0 }, { winner: 0 }] }],
  });
});

test('results that were entered on another device stay, and a new round is not doubled by a lost answer', async () => {
  let stored = cupWith(null, null);
  const { result, sent, answers } = await openPage(() => stored);
  await act(async () => result.current.setRounds(wins(0)));
  // The other device enters the second result after this page was opened; the save must carry it
  // along with the first.
  stored = cupWith(null, 1);
  await act(async () =>
    result.current.setRounds((all) => [...all, { ...newRound('Extra'), matches: extra }]),
  );
  await act(async () => result.current.save());
  await waitFor(() => expect(sent).toHaveLength(1));
  const bracket = [
    ...cupWith(0, 1).bracket,
    { name: 'Extra', matches: [{ a: 'Reds', b: '', winner: null }] },
  ];
  expect(sent[0]).toEqual({ bracket });

  // The answer is lost, so the same change goes out again. Merging anew instead could add the
  // round 'Extra' a second time.
  await act(async () => answers[0]!.reject(new ApiError('network', '', 0)));
  await waitFor(() => expect(sent).toHaveLength(2));
  expect(sent[1]).toEqual({ bracket });
});

test('a round that was saved while somebody went on typing is not doubled by the next save', async () => {
  let stored = cupWith(null, null);
  const { result, sent, answers } = await openPage(() => stored);
  await act(async () =>
    result.current.setRounds((all) => [...all, { ...newRound('Extra'), matches: extra }]),
  );
  stored = cupWith(null, 1);
  await act(async () => result.current.save());
  await waitFor(() => expect(sent).toHaveLength(1));
  // Sets the first match of both rounds, which is why 'Extra' has a winner at the end.
  await act(async () => result.current.setRounds(wins(0)));
  // The record now equals what was sent, which lets roundsOnTopOf go on from the sent rounds and
  // their ids, and so recognise 'Extra' as already there.
  stored = { ...stored, bracket: sent[0]!.bracket! };
  await act(async () => answers[0]!.resolve(stored));
  // A moment later it is no second tap.
  await waitFor(() => {
    // Repeated until a save gets through, as one that follows too soon is not sent.
    result.current.save();
    expect(sent).toHaveLength(2);
  });
  expect(sent[1]!.bracket).toEqual([
    ...cupWith(0, 1).bracket,
    { name: 'Extra', matches: [{ a: 'Reds', b: '', winner: 0 }] },
  ]);
});
