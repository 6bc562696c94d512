import { render, screen } from '@testing-library/react-native';
import type { ComponentProps } from 'react';

import { Text } from './Text';

test.each<[ComponentProps<typeof Text>, string | undefined]>([
  [{ role: 'alert' }, 'assertive'],
  [{ role: 'status' }, 'polite'],
  [{ 'aria-live': 'polite' }, 'polite'],
  [{ role: 'alert', 'aria-live': 'off' }, 'none'],
  [{ role: 'heading' }, undefined],
])('a phone says %j: %s', async (asked, region) => {
  await render(<Text {...asked}>The PIN code is wrong</Text>);
  expect(screen.getByText('The PIN code is wrong').props.accessibilityLiveRegion).toBe(region);
});
