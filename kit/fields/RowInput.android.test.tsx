import { fireEvent, render, screen } from '@testing-library/react-native';

import { RowInput } from './RowInput';

test.each([
  ['number-pad', '1000'],
  ['default', '1,000'],
] as const)('"1,000" typed with the keyboard "%s" is %s', async (keyboardType, taken) => {
  const change = jest.fn();
  await render(<RowInput label="Credits" keyboardType={keyboardType} onChangeText={change} />);
  await fireEvent.changeText(screen.getByLabelText('Credits'), '1,000');
  expect(change).toHaveBeenCalledWith(taken);
});
