import { act, renderHook } from '@testing-library/react-native';

import { ApiError } from '@/core/api/ApiError';

import type { DmCalls } from './dmCalls';
import { useDmSend } from './useDmSend';

test.each([
  ['leaves with it', false, 'free'],
  ['stays when it was chosen since', true, 'priority'],
])('the lane of a failed question that arrives after all %s', async (_, isChosen, lane) => {
  const send = jest.fn().mockRejectedValue(new ApiError('network', 'No', 0));
  const { result } = await renderHook(() =>
    useDmSend(undefined, { send } as Partial<DmCalls> as DmCalls, 'priority'),
  );
  await act(() => result.current.submit({ key: 'k', body: 'Rain shoes?', attachments: [] }));
  expect(result.current.lane).toBe('priority');
  if (isChosen) await act(() => result.current.choose('priority'));
  await act(() => result.current.onArrived());
  expect(result.current.lane).toBe(lane);
});
