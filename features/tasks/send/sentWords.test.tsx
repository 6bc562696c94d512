import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook, waitFor } from '@testing-library/react-native';

import type { Task } from '@/contract/tasks';
import { storage } from '@/device/storage/storage';
import { spyOnApi } from '@/scripts/lib/spyOnApi';

import { useSendWork } from './useSendWork';

test('the note of a try outlasts a reload, until it is sent', async () => {
  const key = 'zelmora.draft.task.mock.0';
  await storage.set(key, 'Was it');
  const client = new QueryClient({
    defaultOptions: { queries: { retry: false, gcTime: Infinity }, mutations: { gcTime: Infinity } },
  });
  const task = { id: 'mock', mine: null, accepts: ['link'] } as unknown as Task;
  const { result } = await renderHook(() => useSendWork('chalk', task), {
    wrapper: ({ children }) => <QueryClientProvider client={client}>{children}</QueryClientProvider>,
  });
  await waitFor(() => expect(result.current.note).toBe('Was it'));
  await act(async () => result.current.setNote('Was it too fast?'));
  await waitFor(async () => expect(await storage.get(key)).toBe('Was it too fast?'));

  spyOnApi('GET').mockResolvedValue({ data: {}, response: { status: 200 } });
  const post = spyOnApi('POST').mockResolvedValueOnce({ error: { code: 'busy' }, response: { status: 503 } });
  const send = () =>
    act(async () => void (await result.current.submit.mutateAsync(result.current.body()).catch(() => {})));
  await send();
  expect(await storage.get(key)).toBe('Was it too fast?');
  post.mockResolvedValueOnce({ data: { id: 'try' }, response: { status: 201 } });
  await send();
  await waitFor(async () => expect(await storage.get(key)).toBeNull());
});
