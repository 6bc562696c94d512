/*
 * Runs the deciding hook with a scripted platform answer and reads the toast that follows a
 * refusal. Both cases send the same request and differ in canTakeBack, which alone decides whether
 * the toast carries an action.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook, waitFor } from '@testing-library/react-native';

import type { JoinRequest } from '@/contract/members';
import { useToasts } from '@/kit/dialogs/showToast';
import { spyOnApi } from '@/scripts/lib/spyOnApi';

import { useDecideRequests } from './useDecideRequests';

test.each([
  ['is offered the way back', true, 'Undo'],
  ['is offered none where the platform would refuse it', false, undefined],
])('whoever says no to somebody %s', async (_, canTakeBack, label) => {
  const request = { id: 'r', groupId: 'g', displayName: 'Asha', status: 'pending' } as JoinRequest;
  const data = { ...request, status: 'rejected', canTakeBack };
  spyOnApi('POST').mockResolvedValue({ data, response: { status: 200 } });
  // A new client for each case keeps cached requests and mutations from leaking into the next.
  const client = new QueryClient();
  const { result } = await renderHook(() => useDecideRequests('c'), {
    wrapper: ({ children }) => <QueryClientProvider client={client}>{children}</QueryClientProvider>,
  });
  await act(async () => result.current.mutate({ request, approve: false }));
  // The toast is read after success, because the hook words it from the platform's answer.
  await waitFor(() => expect(result.current.isSuccess).toBe(true));
  expect(useToasts.getState().shown?.text).toContain('Asha');
  expect(useToasts.getState().shown?.action?.label).toBe(label);
});
