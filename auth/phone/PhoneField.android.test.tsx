/*
 * Types numbers into a PhoneField the way people do and checks the international number that
 * results. The form around the field holds its value, as the field keeps none itself, and the mock
 * between them records each change. The number routines arrive in the middle of the typing, so
 * what was typed before has to survive their coming.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';

import { PhoneField } from './PhoneField';
import { toE164 } from './phoneNumbers';
import { NO_PHONE, type PhoneParts } from './phoneParts';
import { loadPhoneNumbers } from './usePhoneNumbers';

jest.mock(
  'react-native-safe-area-context',
  () => jest.requireActual('react-native-safe-area-context/jest/mock').default,
);

const changed = jest.fn<void, [PhoneParts]>();
const sent = () => toE164(changed.mock.lastCall![0]).phone;

function Form() {
  const [value, setValue] = useState(NO_PHONE);
  // The mock passes each value on to the state, so the field shows it, and keeps it for `sent` to
  // read.
  changed.mockImplementation(setValue);
  return <PhoneField value={value} onChange={changed} />;
}

/** Each key adds to what the field shows by then; "<" takes the last one back. */
async function typeKeys(keys: string) {
  // Every key is an event of its own, built on the text the field made of the last one; setting
  // the whole text at once would miss the keys it refuses.
  for (const key of keys) {
    const input = screen.getByLabelText('Phone number');
    const text = String(input.props.value);
    await fireEvent.changeText(input, key === '<' ? text.slice(0, -1) : text + key);
  }
}

test.each([
  ['+91 98765 43232', '+919876543232'],
  ['98765 43232', '+919876543232'],
  ['+91 91987 65432', '+919198765432'],
  ['919876543232', '+919876543232'],
  ['0091 98765 43232', '+919876543232'],
  ['00971 50 123 4567', '+971501234567'],
  ['098765432321', '+919876543232'],
  ['91987654323217', '+919876543232'],
  ['91987654327<1', '+919198765431'],
  ['+44 7911 123456', '+447911123456'],
  ['+45<4 7911 123456', '+447911123456'],
])('%s, key by key', async (keys, number) => {
  await render(<Form />);
  // Three keys go in before the load is awaited, the rest after it.
  await typeKeys(keys.slice(0, 3));
  await loadPhoneNumbers();
  await typeKeys(keys.slice(3));
  expect(sent()).toBe(number);
});

test('a number that is filled in takes the place of what was typed', async () => {
  await render(<Form />);
  await typeKeys('+');
  await fireEvent.changeText(screen.getByLabelText('Phone number'), '98765 43232');
  expect(sent()).toBe('+919876543232');
});
