import { render } from '@testing-library/react-native';

import { ClosesToMe } from './ClosesToMe';

test('whoever pays for a class reads at which hour it closes to them: that evening they come for nothing', async () => {
  const { getByText } = await render(<ClosesToMe at="2031-01-19T04:10:00Z" />);
  expect(getByText(/until 19 Jan 2031, 9:40 am\./)).toBeTruthy();
});
