/*
 * Checks what createParams adds for a route: the flow flag, a time only where the kind takes one,
 * and an extra `id` that wins.
 */
import { createKinds, createParams } from './createKinds';

test.each([
  [createKinds.course.route, {}, { id: 'c1', flow: '1' }],
  [createKinds.event.route, {}, { id: 'c1', at: '2026-03-10 09:00' }],
  [createKinds.post.route, { id: 'c2' }, { id: 'c2', at: '2026-03-10 09:00', pickGroup: '1' }],
  [createKinds.giveaway.route, {}, { id: 'c1' }],
])('%s gets what it needs', (route, extra, params) =>
  expect(createParams(route, 'c1', '2026-03-10 09:00', extra)).toEqual(params),
);
