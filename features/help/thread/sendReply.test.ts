import { QueryClient } from '@tanstack/react-query';

import type { SupportTicket, TicketMessage } from '@/contract/help';
import { ApiError } from '@/core/api/ApiError';

import { ticketKey } from '../helpReads';
import { sendReply } from './sendReply';

const reply = { body: 'Ok', attachments: [] };
const lost = new ApiError('network', '', 0);

/** A thread whose platform is reached, or not, as each test says. */
function thread(id: string) {
  const stored: TicketMessage[] = [];
  const way = {
    key: ticketKey(id),
    author: 'member' as const,
    read: async () => ({ messages: stored }) as unknown as SupportTicket,
    post: jest.fn(async () => {
      const message = {
        ...reply,
        id: `${id} ${stored.length}`,
        authorKind: 'member',
      } as unknown as TicketMessage;
      stored.push(message);
      return message;
    }),
  };
  return { way, stored };
}
const client = new QueryClient();
afterAll(() => client.clear());

test('a reply whose answer was lost is found, at once or with the next press', async () => {
  const { way, stored } = thread('lost');
  const { post, read } = way;
  const postLost = async () => {
    await post();
    throw lost;
  };
  const found = await sendReply(client, reply, { ...way, post: postLost });
  expect(found).toBe(stored[0]);

  const cut = { ...way, post: postLost, read: () => Promise.reject(lost) };
  await expect(sendReply(client, reply, cut)).rejects.toBe(lost);
  expect(await sendReply(client, reply, { ...way, read })).toBe(stored[1]);
  expect(post).toHaveBeenCalledTimes(2);
});

test('the same words from before are no sign that a reply arrived', async () => {
  const { way, stored } = thread('before');
  const old = { id: 'old', authorKind: 'member', authorName: null, internal: false } as const;
  stored.push({ ...reply, ...old, createdAt: '2026-01-01' });
  const cut = { ...way, knownUntil: '2026-01-01', post: () => Promise.reject(lost) };
  await expect(sendReply(client, reply, cut)).rejects.toBe(lost);
});

test('a refused reply is sent again as it is', async () => {
  const { way, stored } = thread('refused');
  const refusal = new ApiError('ticket.closed', '', 409);
  const refused = { ...way, post: () => Promise.reject(refusal) };
  await expect(sendReply(client, reply, refused)).rejects.toBe(refusal);
  await sendReply(client, reply, way);
  await sendReply(client, reply, way);
  expect(stored).toHaveLength(2);
});
