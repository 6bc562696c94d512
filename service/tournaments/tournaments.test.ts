/** @jest-environment node */
import { callerAs } from '@/scripts/lib/callerAs';

import { demoId } from '../frame/ids';
import { type RunningService, startService } from '../startService';

const cup = `/v1/communities/${demoId('community chalk')}/tournaments/${demoId('tournament chalk sunday')}`;
const bracket = (winner: 0 | 1) => [{ name: 'Final', matches: [{ a: 'Rook', b: 'Knight', winner }] }];

let platform: RunningService;
beforeAll(async () => {
  platform = await startService({ port: 0 });
});
afterAll(() => platform.stop());

test('players hear of whatever changes for them, each time once', async () => {
  const [creator, member] = await Promise.all([
    callerAs(platform.url, 'creator'),
    callerAs(platform.url, 'member'),
  ]);
  await member(`POST ${cup}/squads`, { name: 'Rook', captainIgn: 'Rook' });
  const { startsAt } = await creator(`GET ${cup}`);
  const later = new Date(Date.parse(startsAt) + 3_600_000).toISOString();
  for (const change of [
    { startsAt: later },
    { startsAt: later, rules: 'Be kind' },
    { room: { roomId: 'table-1', password: 'rook' } },
    { revealAt: new Date(0).toISOString() },
    { room: { roomId: 'table-2', password: 'rook' } },
    { status: 'completed', bracket: bracket(1) },
    { bracket: bracket(0) },
    { status: 'cancelled', cancelReason: 'The server is down ' },
    { startsAt },
    { status: 'open', startsAt: later, bracket: [] },
  ])
    await creator(`PATCH ${cup}`, change);
  const { notifications } = await member('GET /v1/me/notifications');
  const told = notifications.filter(({ type }: { type: string }) => type === 'tournament.changed');
  expect(told.map(({ body }: { body: string }) => body).toReversed()).toEqual([
    expect.stringMatching(/^Moved to .*11:00 pm$/),
    'The room is set',
    'The room has changed',
    'The results are there',
    'The results have changed',
    'This tournament was cancelled: The server is down',
    expect.stringMatching(/^This tournament takes place after all: .*11:00 pm$/),
  ]);
});
