import type { Challenge } from '@/contract/challenge';

import { runningIn } from './runningChallenge';

const one = (id: string, more: Partial<Challenge> = {}) =>
  ({ id, groupId: 'g', status: 'published', days: 10, today: 10, ...more }) as Challenge;

test.each([
  ['the first that runs', [one('a', { today: 0 }), one('b'), one('c')], 'b'],
  ['none on the day after', [one('a', { today: 11 })], undefined],
  ['no draft', [one('a', { status: 'draft' })], undefined],
  ['none of another group', [one('a', { groupId: 'h' })], undefined],
  ['none while loading', undefined, undefined],
])('%s', (_, challenges, id) => expect(runningIn(challenges, 'g')?.id).toBe(id));
