/*
 * Runs standingOf and mustWait together over a table of cases against one fixed moment. Dates lie
 * a day before or after it, so a wait is clearly over or still running.
 */
import type { MyGroupRequest } from '@/contract/group';

import { mustWait, standingOf } from './standing';

/**
 * Without a second argument there is no date to ask again, which standingOf reads as a removal for
 * good.
 */
const request = (status: MyGroupRequest['status'], canAskAgainAt: string | null = null): MyGroupRequest => ({
  id: 'r',
  status,
  createdAt: '2026-01-01T00:00:00Z',
  question: null,
  answer: null,
  callRequestedAt: null,
  decidedAt: null,
  canAskAgainAt,
});

// Columns: case name, membership, request, expected kind, expected mustWait.
test.each([
  ['asked again, the old no still saved', 'pending', request('rejected', '2026-01-09'), 'pending', false],
  ['let in, the group not read yet', 'pending', request('approved'), 'in', false],
  ['invited while a wait runs', 'active', request('removed', '2026-01-11'), 'in', false],
  ['declined lately', null, request('rejected', '2026-01-11'), 'declined', true],
  ['declined long ago', null, request('rejected', '2026-01-09'), 'declined', false],
  ['removed lately', null, request('removed', '2026-01-11'), 'removed', true],
  ['removed long ago', null, request('removed', '2026-01-09'), 'none', false],
  ['removed for good', null, request('removed'), 'removed', true],
] as const)('%s', (_, membership, mine, kind, waits) => {
  const standing = standingOf(membership, mine, Date.parse('2026-01-10'));
  expect([standing.kind, mustWait(standing)]).toEqual([kind, waits]);
});
