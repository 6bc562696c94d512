import { act, renderHook, waitFor } from '@testing-library/react-native';

import type { DmConversation } from '@/contract/directMessage';
import { ApiError } from '@/core/api/ApiError';
import { dropAccount } from '@/core/cache/dropAccount';
import { changeWork } from '@/features/chat/outgoing/messageInWork';
import { dmDraftKey } from '@/features/posts/writing/textDrafts';
import { useFieldText, useTypedText } from '@/features/posts/writing/useTypedText';

import type { DmCalls } from './dmCalls';
import { useDmSend } from './useDmSend';

test.each([
  ['leaves with it', false, 'free'],
  ['stays when it was chosen since', true, 'priority'],
])('the lane of a failed question that arrives after all %s', async (_, isChosen, lane) => {
  const send = jest.fn().mockRejectedValue(new ApiError('network', 'No', 0));
  const { result } = await renderHook(() =>
    useDmSend('shoes', undefined, { send } as Partial<DmCalls> as DmCalls, 'priority'),
  );
  await act(() => result.current.submit({ key: 'k', body: 'Rain shoes?', attachments: [] }));
  expect(result.current.lane).toBe('priority');
  if (isChosen) await act(() => result.current.choose('priority'));
  await act(() => result.current.onArrived());
  expect(result.current.lane).toBe(lane);
});

test.each([
  ['its chat was left', 'bees', () => undefined],
  ['the phone has ended the app', 'hives', dropAccount],
])('a failed paid question is still one when %s, and what is written instead is free', async (_, id, end) => {
  const send = jest.fn().mockRejectedValue(new ApiError('network', 'No', 0));
  const chat = { messages: [] } as unknown as DmConversation;
  const open = async () => {
    changeWork(dmDraftKey(id), { isWhole: true });
    return renderHook(() => {
      const typed = useTypedText(dmDraftKey(id));
      const text = useFieldText(typed);
      return { typed, text, ...useDmSend(id, chat, { send } as Partial<DmCalls> as DmCalls, null) };
    });
  };
  const first = await open();
  await act(async () => first.result.current.choose('priority'));
  await act(async () => first.result.current.typed.set('Is my hive sick?'));
  await act(async () => {
    const { typed, submit } = first.result.current;
    const answer = typed.handOver('k');
    answer((await submit({ key: 'k', body: 'Is my hive sick?', attachments: [] })) === true);
  });
  await first.unmount();
  end();

  const second = await open();
  await waitFor(() =>
    expect(second.result.current).toMatchObject({ text: 'Is my hive sick?', lane: 'priority' }),
  );
  await act(async () => second.result.current.typed.set(''));
  expect(second.result.current.lane).toBe('free');
  await act(async () => second.result.current.typed.set('Thank you'));
  await second.unmount();
  end();

  const third = await open();
  await waitFor(() => expect(third.result.current.text).toBe('Thank you'));
  await act(() => new Promise((resolve) => setTimeout(resolve, 50)));
  expect(third.result.current.lane).toBe('free');
});

test('what is typed before the fresh chat asks back for it stays free', async () => {
  changeWork(dmDraftKey('size'), { isWhole: true });
  const paid = { kind: 'priority', fromMe: true, body: 'Rain shoes?', repliedAt: new Date().toISOString() };
  const asked = { kind: 'free', fromMe: false, body: 'Which size?' };
  const { result, rerender } = await renderHook(
    ({ messages }: { messages: object[] }) => {
      const typed = useTypedText(dmDraftKey('size'));
      const chat = { messages } as unknown as DmConversation;
      return { typed, ...useDmSend('size', chat, {} as DmCalls, 'priority') };
    },
    { initialProps: { messages: [] } },
  );
  await act(async () => {
    result.current.typed.set('Nine');
    result.current.onWrite();
  });
  await rerender({ messages: [asked, paid] });
  expect(result.current.lane).toBe('free');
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
  const { result } = await renderHook(() => useDmSend('shop', chat, {} as DmCalls, 'priority'));
  expect(result.current.lane).toBe(lane);
});
