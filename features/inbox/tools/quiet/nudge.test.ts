import { nudgedTime } from './nudge';

const now = Date.parse('2026-01-10T00:00:00Z');
const createdAt = '2026-01-09T00:00:00.000Z';
const sent = Date.parse(createdAt);
const last = { body: 'Hi', kind: 'free', fromCreator: true, createdAt } as const;

test.each([
  ['the list has a time', createdAt, null, sent],
  ['the list has milliseconds', sent, null, sent],
  ['the chat ends with a nudge', null, last, sent],
  ['the member wrote the same words', null, { ...last, fromCreator: false }, null],
  ['other words', null, { ...last, body: 'Thanks' }, null],
  ['a nudge of long ago', null, { ...last, createdAt: '2026-01-03T00:00:00.000Z' }, null],
])('nudged: %s', (_, nudgedAt, message, time) =>
  expect(nudgedTime({ nudgedAt }, message, ['Hi'], now)).toBe(time),
);
