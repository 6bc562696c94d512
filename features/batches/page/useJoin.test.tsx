import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook, waitFor } from '@testing-library/react-native';

import type { BatchDetail, JoinBatch } from '@/contract/batches';
import { useAuth } from '@/core/session/useAuth';
import * as alerts from '@/device/alert';
import { spyOnApi } from '@/scripts/lib/spyOnApi';

import { useJoin } from './useJoin';

const client = new QueryClient();
const openForm = (batch: Partial<BatchDetail>, hasPlace: boolean) =>
  renderHook(
    () =>
      useJoin({
        communityId: 'c',
        batch: { id: 'b', forMinors: true, trial: { kind: 'none' }, myPlaces: [], ...batch } as never,
        hasPlace,
      }),
    { wrapper: ({ children }) => <QueryClientProvider client={client}>{children}</QueryClientProvider> },
  );
const year = String(new Date().getFullYear() - 14);

test('a parent whose phone has an account in the child’s name writes their own', async () => {
  jest.spyOn(alerts, 'showAlert').mockImplementation(() => undefined);
  useAuth.setState({ session: { account: { displayName: 'Aman Kumar' } } } as never);
  spyOnApi('GET').mockResolvedValue({ data: {}, response: { ok: true, status: 200 } });
  const parents: (string | undefined)[] = [];
  spyOnApi('POST').mockImplementation(async (_path: string, { body }: { body: JoinBatch }) => {
    parents.push(body.guardianName);
    return body.guardianName === 'Aman Kumar'
      ? { error: { code: 'batch.one_name', message: 'One name' }, response: { ok: false, status: 409 } }
      : { data: { status: 'active' }, response: { ok: true, status: 200 } };
  });
  const { result } = await openForm({}, false);
  await act(async () => result.current.set({ name: 'Aman', year, consent: true }));
  expect(result.current.asksGuardian).toBe(false);
  await act(async () => result.current.submit());
  await waitFor(() => expect(result.current.errors).toEqual(['guardian']));
  expect(result.current.asksGuardian).toBe(true);
  await act(async () => result.current.set({ guardian: 'Sunita Devi' }));
  await act(async () => result.current.submit());
  await waitFor(() => expect(parents).toEqual(['Aman Kumar', 'Sunita Devi']));
});

test('a twin who is written under the name of the other one is not taken for in', async () => {
  useAuth.setState({ session: { account: { displayName: 'Selvi Murugan' } } } as never);
  spyOnApi('GET').mockResolvedValue({ data: {}, response: { ok: true, status: 200 } });
  const sent: (string | undefined)[] = [];
  spyOnApi('POST').mockImplementation(async (_path: string, { body }: { body: JoinBatch }) => {
    sent.push(body.participantName);
    return { data: { status: 'active' }, response: { ok: true, status: 200 } };
  });
  const places = ['Anu', 'Ravi'].map((participantName, at) => ({
    participantName,
    status: at === 0 ? 'active' : 'left',
  }));
  const { result } = await openForm({ myPlaces: places as never }, true);
  await act(async () => result.current.set({ name: ' anu', year, consent: true }));
  await act(async () => result.current.submit());
  expect(result.current.errors).toEqual(['taken']);
  // Whoever has left may come back.
  await act(async () => result.current.set({ name: 'Ravi' }));
  await act(async () => result.current.submit());
  await waitFor(() => expect(sent).toEqual(['Ravi']));
});
