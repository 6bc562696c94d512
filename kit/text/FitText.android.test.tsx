import { render, screen } from '@testing-library/react-native';
import { PixelRatio } from 'react-native';

import { FitText } from './FitText';

test('a price that fits in usual letters fits in large ones, too', async () => {
  jest.spyOn(PixelRatio, 'getFontScale').mockReturnValue(1.3);
  await render(<FitText>₹1,24,999</FitText>);
  expect(screen.getByText('₹1,24,999').props.minimumFontScale).toBeCloseTo(0.5);
});
