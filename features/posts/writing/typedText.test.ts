import { handOver, isBlank, takeAnswer, type Typed } from './typedText';

const start: Typed = { text: 'hello', leaving: [] };
const pressed = handOver(start, 1);

test('a text on its way has left the field, and comes back only when it was refused', () => {
  expect([pressed.text, isBlank(pressed)]).toEqual(['', true]);
  expect(takeAnswer(pressed, 1, true)).toEqual({ text: '', leaving: [] });
  expect(takeAnswer(pressed, 1, false).text).toBe('hello');
  expect(takeAnswer({ ...pressed, text: 'next' }, 1, true).text).toBe('next');
});

test('refused texts stand in their order before what was typed since', () => {
  const three = {
    ...handOver({ ...handOver({ ...pressed, text: 'two' }, 2), text: 'three' }, 3),
    text: 'ne',
  };
  const inTurn = [1, 2, 3].reduce((typed, id) => takeAnswer(typed, id, false), three);
  expect(inTurn.text).toBe('hello\ntwo\nthree\nne');
  const withoutSecond = takeAnswer(takeAnswer(takeAnswer(three, 1, false), 2, true), 3, false);
  expect(withoutSecond.text).toBe('hello\nthree\nne');
});
