/*
 * Renders KeyboardPadded with a mocked keyboard animation and checks the room it keeps free at its
 * foot.
 */
import { render, screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';
import { useReanimatedKeyboardAnimation } from 'react-native-keyboard-controller';

import { KeyboardPadded } from './KeyboardPadded';

// The room is the keyboard's height plus a padding that goes from 34 closed to 12 open. Half way
// that is 150 and (34 + 12) / 2 = 23.
test.each([
  ['down', 0, 34],
  ['half way', 0.5, 150 + 23],
  ['up', 1, 300 + 12],
])('a bar stands above the keyboard: %s', async (_, progress, room) => {
  // The height counts upwards as a negative number, from 0 to -300.
  const keyboard = { progress: { value: progress }, height: { value: -300 * progress } };
  jest.mocked(useReanimatedKeyboardAnimation).mockReturnValue(keyboard as never);
  await render(<KeyboardPadded closed={34} open={12} />);
  // The sum over all elements counts, however the padding is shared out among them.
  const paddings = screen.container
    .queryAll(() => true)
    .map(({ props }) => Number(StyleSheet.flatten(props.style)?.paddingBottom ?? 0));
  expect(paddings.reduce((sum, padding) => sum + padding, 0)).toBe(room);
});

test('a bar too high for what the keyboard leaves grows up, not down behind the keyboard', async () => {
  const keyboard = { progress: { value: 1 }, height: { value: -300 } };
  jest.mocked(useReanimatedKeyboardAnimation).mockReturnValue(keyboard as never);
  await render(<KeyboardPadded closed={34} open={8} />);
  const frame = StyleSheet.flatten(screen.container.queryAll(() => true)[0]!.props.style);
  // The frame may shrink, and flex-end keeps its content at the foot, so what does not fit sticks
  // out at the top.
  expect(frame).toMatchObject({ flexShrink: 1, justifyContent: 'flex-end', paddingBottom: 300 });
  // The layout gives nothing to what has no room between the bar's margins: a comment's field has 10 and a line above.
  expect(frame.minHeight).toBeGreaterThan(300 + 11 + 8);
});
