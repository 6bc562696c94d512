import { render } from '@testing-library/react-native';

import type { Batch } from '@/contract/batches';

import { PlaceTag } from './BatchRows';

test.each([
  [true, 'To pay'],
  [false, 'You’re in'],
])('whoever has a place, and owes its first fee: %s, reads %s', async (mustPay, told) => {
  const batch = { myPlaceStatus: 'active', mustPay, endsOn: null, weeks: null } as Batch;
  const { getByText } = await render(<PlaceTag batch={batch} />);
  expect(getByText(told)).toBeTruthy();
});
