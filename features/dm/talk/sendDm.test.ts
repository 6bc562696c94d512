import { QueryClient } from '@tanstack/react-query';

import type { DmMessage, DmPage } from '@/contract/directMessage';
import { ApiError } from '@/core/api/ApiError';
import { editMessages, withAnswer, withMessage } from '@/core/realtime/dmRecords';

import { dmRows } from './dmRows';
import { sendDm } from './sendDm';
import { sendingDm, sendOf } from './sendingDm';

const key = ['chat'];
const rowOf = (body: string) => sendingDm(sendOf('free', { body, attachments: [] }), {});
const storedOf = (id: string, body: string): DmMessage => ({ ...rowOf(body), id, sending: undefined });

function chatWith(messages: DmMessage[]) {
  const client = new QueryClient({ defaultOptions: { queries: { gcTime: Infinity } } });
  client.setQueryData<DmPage>(key, { messages, hasOlder: false });
  const send = (
    body: string,
    post: () => Promise<DmMessage>,
    onServer: DmMessage[] = [],
    onLate?: () => void,
  ) => {
    const row = rowOf(body);
    return sendDm(client, key, row, {
      show: () => editMessages(client, key, (all) => withMessage(all, row)),
      post,
      settle: (answer) => editMessages(client, key, (all) => withAnswer(all, row.id, answer)),
      read: async () => ({ messages: onServer, hasOlder: false }),
      onLate,
    });
  };
  return { client, send, listed: () => client.getQueryData<DmPage>(key)!.messages };
}

const fails = (status: number) => () => Promise.reject(new ApiError('validation.failed', 'No', status));
const never = () => new Promise<never>(() => {});

test('a refused message takes only itself away, and a read does not wipe one that is on its way', async () => {
  const { client, send, listed } = chatWith([]);
  const first = send('One', fails(500));
  void send('Two', never);
  await expect(first).rejects.toThrow('No');
  expect(listed().map(({ body }) => body)).toEqual(['Two']);
  await client.fetchQuery({ queryKey: key, queryFn: async () => ({ messages: [], hasOlder: false }) });
  expect(listed().map(({ body }) => body)).toEqual(['Two']);
});

test('without an answer, only a new copy on the server counts as sent', async () => {
  const old = storedOf('old', 'Yes');
  const { send, listed } = chatWith([old]);
  await expect(send('Yes', fails(504), [old])).rejects.toThrow('No');
  await send('Yes', fails(504), [storedOf('new', 'Yes'), old]);
  expect(listed().map(({ id }) => id)).toEqual(['new', 'old']);
});

test('one that arrives after it was given up is told to its writer, and can be said again', async () => {
  const { client, send, listed } = chatWith([storedOf('known', 'Hello')]);
  const onLate = jest.fn();
  await expect(send('Late', fails(504), [], onLate)).rejects.toThrow('No');
  const late = storedOf('late', 'Late');
  editMessages(client, key, (all) => [...all, storedOf('older', 'Late')]);
  expect(onLate).not.toHaveBeenCalled();
  editMessages(client, key, (all) => withMessage(all, late));
  expect(onLate).toHaveBeenCalledTimes(1);
  await send('Late', async () => storedOf('again', 'Late'), [late]);
  expect(listed().map(({ id }) => id)).toEqual(['again', 'late', 'known', 'older']);
});

test('a message that came live before its answer stands once', () => {
  const messages = [storedOf('live', 'Yes'), rowOf('Yes'), rowOf('Yes'), storedOf('old', 'Yes')];
  const rows = dmRows(messages, { today: '', yesterday: '', older: String });
  expect(rows.map(({ item }) => Boolean(item.sending))).toEqual([false, true, false]);
});
