/*
 * Pins the arithmetic of title sizes and the cutting out of accent words.
 */
import { splitAccent, titleSizes } from './titleSizes';

// 300 / (24 × 0.52) floors to 24; half that width gives 12, which the greeting's minimum lifts to
// 18. At size 34 the accent adds 10 to the line, and each margin gives back 5.
test.each([
  [
    { text: 'x'.repeat(24), size: 30, fit: 300, greeting: true, accented: false },
    { fontSize: 24, lineHeight: 32 },
  ],
  [{ text: 'x'.repeat(24), size: 30, fit: 150, greeting: true, accented: false }, { fontSize: 18 }],
  [
    { text: 'Hi', size: 33, accented: false },
    { lineHeight: 40, marginTop: 0 },
  ],
  [
    { text: 'Hi', accented: true, marginTop: 20, marginBottom: 8 },
    { fontSize: 34, lineHeight: 52, marginTop: 15, marginBottom: 3 },
  ],
])('%p is drawn with %p', (inputs, wanted) => expect(titleSizes(inputs)).toMatchObject(wanted));

test('only the first accent is set apart', () => {
  expect(splitAccent('Your plan, your plan', 'plan')).toEqual(['Your ', 'plan', ', your plan']);
  expect(splitAccent('Your plan', 'ticket')).toBeNull();
});
