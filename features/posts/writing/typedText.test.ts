import { handOver, isBlank, takeAnswer, type Typed, without } from './typedText';

const start: Typed = { text: 'hello', leaving: [] };
const pressed = handOver(start, 'k1');

test('a text on its way has left the field, and comes back only when it was refused', () => {
  expect([pressed.text, isBlank(pressed)]).toEqual(['', true]);
  expect(takeAnswer(pressed, 'k1', true)).toEqual({ text: '', leaving: [] });
  expect(takeAnswer(pressed, 'k1', false).text).toBe('hello');
  expect(takeAnswer({ ...pressed, text: 'next' }, 'k1', true).text).toBe('next');
});

test('refused texts stand in their order before what was typed since', () => {
  const three = {
    ...handOver({ ...handOver({ ...pressed, text: 'two' }, 'k2'), text: 'three' }, 'k3'),
    text: 'ne',
  };
  const inTurn = ['k1', 'k2', 'k3'].reduce((typed, key) => takeAnswer(typed, key, false), three);
  expect(inTurn.text).toBe('hello\ntwo\nthree\nne');
  const withoutSecond = takeAnswer(takeAnswer(takeAnswer(three, 'k1', false), 'k2', true), 'k3', false);
  expect(withoutSecond.text).toBe('hello\nthree\nne');
});

test('words that arrived after all are taken out, and what was changed since stays', () => {
  expect(without('See you', 'See you')).toBe('');
  expect(without('See you\nand', 'See you')).toBe('and');
  expect(without('one\ntwo\nthree', 'two')).toBe('one\nthree');
  expect(without('See you there', 'See you')).toBe('See you there');
});
