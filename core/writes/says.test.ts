import { says } from './says';

const sent = {
  title: 'Week 3 ',
  accepts: ['image', 'file'],
  dueAt: null,
  rubric: [{ criterion: 'Pace' }],
  publish: true,
};
const record = {
  id: 'a',
  title: 'Week 3',
  accepts: ['file', 'image'],
  rubric: [{ id: 'b', criterion: 'Pace' }],
};

test.each([
  [true, {}],
  [true, { dueAt: null }],
  [false, { dueAt: '2026-03-15T21:00:00.000Z' }],
  [false, { title: 'Week 4' }],
  [false, { accepts: ['file', 'audio'] }],
  [false, { rubric: [] }],
  [false, { rubric: [{ id: 'b', criterion: 'Form' }] }],
])('is what was sent: %p, with %j', (expected, other) =>
  expect(says({ ...record, ...other }, sent)).toBe(expected),
);
