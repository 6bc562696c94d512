/*
 * Checks what a refused reminder flip leaves behind, with two buttons that share one client and a
 * list that never arrives.
 */
import { notifyManager, QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook, waitFor } from '@testing-library/react-native';

import { spyOnApi } from '@/scripts/lib/spyOnApi';
import { remindersKey } from '@/core/queries/reminders';

import { useReminder } from './reminders';

// Notifications normally wait for a timer; as microtasks they arrive while act is still waiting.
notifyManager.setScheduler(queueMicrotask);

/**
 * A promise that never settles keeps the list unread and the second write pending.
 */
const never = () => new Promise<never>(() => {});

/** Two buttons, before the list has come. The first write is refused; no other call is answered. */
async function twoButtons() {
  spyOnApi('GET').mockImplementation(never);
  spyOnApi('PUT').mockImplementation(never).mockRejectedValueOnce(new Error('refused'));
  const client = new QueryClient({
    defaultOptions: { queries: { gcTime: Infinity }, mutations: { gcTime: Infinity } },
  });
  const { result } = await renderHook(() => [useReminder('live', 'a'), useReminder('live', 'b')] as const, {
    wrapper: ({ children }) => <QueryClientProvider client={client}>{children}</QueryClientProvider>,
  });
  return { client, result };
}

// Both are pressed together. The first ends off and idle, while the second stays on and busy.
test('a refused flip takes back only itself', async () => {
  const { result } = await twoButtons();
  await act(async () => result.current.forEach(({ toggle }) => toggle()));
  await waitFor(() =>
    expect(result.current.map(({ on, busy }) => [on, busy]).join(' ')).toBe('false,false true,true'),
  );
});

test('a refused flip leaves no list where there was none', async () => {
  const { client, result } = await twoButtons();
  await act(async () => result.current[0].set());
  await waitFor(() => expect(client.getMutationCache().getAll()[0]?.state.status).toBe('error'));
  // Undefined, not an empty list, which would pass for an answer from the server.
  expect(client.getQueryData(remindersKey)).toBeUndefined();
});
