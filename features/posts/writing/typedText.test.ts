import { handOver, isBlank, takeAnswer, type Typed, typeText, unsentText } from './typedText';

const start: Typed = { text: 'hello', leaving: [] };
const pressed = handOver(start, 1);

test('a text on its way stands in the field until the answer, and cannot be sent twice', () => {
  expect(pressed.text).toBe('hello');
  expect(isBlank(pressed)).toBe(true);
  expect(takeAnswer(pressed, 1, true)).toEqual({ text: '', leaving: [] });
  expect(takeAnswer(pressed, 1, false)).toEqual(start);
});

test.each([
  ['a letter begins the next message', 'hellow', 'w'],
  ['so does the one with which the last began', 'helloh', 'h'],
  ['a whole new text takes its place', 'other', 'other'],
  ['taking letters away empties the field', 'hell', ''],
])('after a press, %s', (_, typed, left) => {
  const next = typeText(pressed, typed);
  expect(next.text).toBe(left);
  expect(takeAnswer(next, 1, true).text).toBe(left);
});

test('refused texts come back in their order, and until then nothing of them is lost', () => {
  const second = handOver(typeText(pressed, 'and more'), 2);
  expect(unsentText(second)).toBe('hello\nand more');
  const firstBack = takeAnswer(second, 1, false);
  expect(firstBack.text).toBe('hello');
  expect(unsentText(firstBack).split('\n').toSorted()).toEqual(['and more', 'hello']);
  const typing = typeText(typeText(pressed, 'a'), 'and more');
  expect(takeAnswer(typing, 1, false)).toEqual({ text: 'hello\nand more', leaving: [] });
});
