/** @jest-environment node */
import 'fake-indexeddb/auto';

import { QueryClient } from '@tanstack/react-query';

import { signInOf } from '@/scripts/lib/people';
import { sentTwice } from '@/scripts/lib/sentTwice';
import { demoId } from '@/service/frame/ids';
import { ticketsOf } from '@/service/help/storedTickets';
import { type RunningService, startService } from '@/service/startService';

import type { NewRequest } from './createTicket';

const target = demoId('community riverside');
const request: NewRequest = {
  target,
  category: 'access',
  subject: 'The link does not open',
  body: 'It says that I am too late.',
  attachments: [],
  orderId: null,
};
const client = new QueryClient();
let platform: RunningService;
const made = () =>
  ticketsOf(platform.service.world).filter(({ subject }) => subject === 'The link does not open');

beforeAll(async () => {
  platform = await startService();
  process.env.EXPO_PUBLIC_API_URL = platform.url;
  const { api } = await import('@/core/api/api');
  const { useAuth } = await import('@/core/session/useAuth');
  const { phone, password } = signInOf('member');
  const { data } = await api.POST('/v1/auth/login', { body: { phone: phone!, password } });
  await useAuth.getState().setSession(data!);
});
afterAll(() => {
  client.clear();
  return platform.stop();
});

test('a request whose answer was lost is one, with what was written since; another addressee gets their own', async () => {
  const { createTicketSender } = await import('./createTicket');
  const send = createTicketSender(client);
  platform.service.rules.push({ method: 'POST', path: '*/support/tickets', lose: true, times: 1 });
  await expect(send(request)).rejects.toMatchObject({ status: 0 });
  await send({ ...request, body: 'It says that I am too late. I am not.' });
  expect(made().map(({ messages }) => messages.length)).toEqual([2]);
  await sentTwice(() => send({ ...request, target: 'platform' }));
  expect(made().map(({ communityId }) => communityId)).toEqual([null, target]);
});
