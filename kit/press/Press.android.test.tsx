import { fireEvent, render, screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';

import { Press } from './Press';

test('a control that is faded because it is off stays faded', async () => {
  await render(<Press role="button" disabled style={{ opacity: 0.4 }} />);
  expect(StyleSheet.flatten(screen.getByRole('button').props.style).opacity).toBe(0.4);
});

test('what can be held says so, and can be held without a finger', async () => {
  const hold = jest.fn();
  await render(<Press testID="post" onLongPress={hold} />);
  const post = screen.getByTestId('post');
  for (const { name: actionName } of post.props.accessibilityActions)
    await fireEvent(post, 'accessibilityAction', { nativeEvent: { actionName } });
  expect(hold).toHaveBeenCalledTimes(1);
});
