import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook, waitFor } from '@testing-library/react-native';

import type { BatchDetail, JoinBatch } from '@/contract/batches';
import { useAuth } from '@/core/session/useAuth';
import * as alerts from '@/device/alert';
import { spyOnApi } from '@/scripts/lib/spyOnApi';

import { useJoin } from './useJoin';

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
  const batch = { id: 'b', forMinors: true, trial: { kind: 'none' } } as BatchDetail;
  const client = new QueryClient();
  const { result } = await renderHook(() => useJoin({ communityId: 'c', batch, hasPlace: false }), {
    wrapper: ({ children }) => <QueryClientProvider client={client}>{children}</QueryClientProvider>,
  });
  const year = String(new Date().getFullYear() - 14);
  await act(async () => result.current.set({ name: 'Aman', year, consent: true }));
  expect(result.current.asksGuardian).toBe(false);
  await act(async () => result.current.submit());
  await waitFor(() => expect(result.current.errors).toEqual(['guardian']));
  expect(result.current.asksGuardian).toBe(true);
  await act(async () => result.current.set({ guardian: 'Sunita Devi' }));
  await act(async () => result.current.submit());
  await waitFor(() => expect(parents).toEqual(['Aman Kumar', 'Sunita Devi']));
});
