import { lostOf } from './wordsAway';

const said = [
  { id: 'm4', body: 'ok' },
  { id: 'm3', body: 'At six?' },
  { id: 'm1', body: 'ok' },
];

test.each([
  ['words that stand in the chat are there', ' At six? ', [], []],
  ['an older message of the same words is not them', 'ok', ['m4', 'm1'], ['ok']],
  ['a newer one is', 'ok', ['m1'], []],
  ['what nobody could compare comes back', 'ok', undefined, ['ok']],
  ['what is missing comes back', 'At seven?', [], ['At seven?']],
])('after a restart, %s', (_, text, before, left) => {
  expect(lostOf([{ text, before }], said).map((each) => each.text)).toEqual(left);
});

test('of two like messages, one may be missing', () => {
  const twice = { text: 'ok', before: ['m1'] };
  expect(lostOf([twice, { ...twice }], said)).toHaveLength(1);
});
