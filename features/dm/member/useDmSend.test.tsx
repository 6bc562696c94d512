import { act, renderHook } from '@testing-library/react-native';

import type { DmConversation } from '@/contract/directMessage';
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

const HOUR_MS = 3_600_000;

test.each([
  ['waits', null, null, 'free'],
  ['was answered an hour ago with a question', 1, 'Which size?', 'free'],
  ['was answered an hour ago: the next one is paid, too', 1, 'Any with grip', 'priority'],
  ['was answered two days ago', 48, 'Which size?', 'priority'],
])('whoever comes by “Ask” to a paid question that %s', async (_, hours, body, lane) => {
  const repliedAt = hours && new Date(Date.now() - hours * HOUR_MS).toISOString();
  const asked = { kind: 'priority', fromMe: true, body: 'Rain shoes?', repliedAt };
  const messages = [...(body ? [{ kind: 'free', fromMe: false, body }] : []), asked];
  const chat = { messages } as unknown as DmConversation;
  const { result } = await renderHook(() => useDmSend(chat, {} as DmCalls, 'priority'));
  expect(result.current.lane).toBe(lane);
});
