/*
 * Checks that MarksInput keeps a decimal point while it is being typed, and that marks above the
 * top are brought down to it.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';

import { MarksInput } from './MarksInput';

test('half a mark is typed as such, not as ten times as much', async () => {
  const given: (number | null)[] = [];
  function Field() {
    // Holds the value as a parent would, since the input shows its typed text only while that
    // agrees with the value.
    const [value, setValue] = useState<number | null>(null);
    given.push(value);
    return <MarksInput label="Out of" max={50} value={value} onChange={setValue} />;
  }
  await render(<Field />);
  const field = () => screen.getByLabelText('Out of');
  // Each key is added to what the field shows at that moment, so a lost point after "37." would
  // end in 375.
  for (const key of ['3', '7', '.', '5']) await fireEvent.changeText(field(), `${field().props.value}${key}`);
  expect([field().props.value, given.at(-1)]).toEqual(['37.5', 37.5]);
  await fireEvent.changeText(field(), '375');
  expect([field().props.value, given.at(-1)]).toEqual(['50', 50]);
});
