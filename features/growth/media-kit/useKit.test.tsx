/*
 * Checks useSaveKit and useLeaveGuard together, since the rule lies between them: after a save the
 * guard must compare with the text that was sent. The server's answer is held back so that typing
 * can go on in the meantime.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook } from '@testing-library/react-native';

import { useLeaveGuard } from '@/kit/layout/useLeaveGuard';
import { spyOnApi } from '@/scripts/lib/spyOnApi';

import { useSaveKit } from './useKit';

// It belongs to a page of the router.
jest.mock('@/kit/layout/useLeaveQuestion', () => ({ useLeaveQuestion: () => ({ hold: () => undefined }) }));

test('words that are typed during a save are still to be saved', async () => {
  // The promise is resolved by hand further down, which keeps the save under way for as long as
  // the test needs.
  const answer = Promise.withResolvers<unknown>();
  spyOnApi('PATCH').mockReturnValue(answer.promise);
  const client = new QueryClient();
  const { result, rerender } = await renderHook(
    (text: string) => {
      const guard = useLeaveGuard(text);
      return { ...guard, save: useSaveKit(text, guard.rebase) };
    },
    {
      initialProps: 'Runner',
      wrapper: ({ children }) => <QueryClientProvider client={client}>{children}</QueryClientProvider>,
    },
  );
  await rerender('Runner and coach');
  await act(async () => result.current.save.mutate({}));
  await rerender('Runner and coach in Nashik');
  await act(async () => answer.resolve({ data: {}, response: { ok: true, status: 200 } }));
  // The field holds more than was sent, so the finished save must not clear it.
  expect(result.current.dirty).toBe(true);
  // Going back to exactly the sent text is clean again, which shows that the base is neither the
  // first text nor the latest one.
  await rerender('Runner and coach');
  expect(result.current.dirty).toBe(false);
});
