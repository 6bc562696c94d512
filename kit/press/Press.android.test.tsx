import { render, screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';

import { Press } from './Press';

test('a control that is faded because it is off stays faded', async () => {
  await render(<Press role="button" disabled style={{ opacity: 0.4 }} />);
  expect(StyleSheet.flatten(screen.getByRole('button').props.style).opacity).toBe(0.4);
});
