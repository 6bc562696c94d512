import { fireEvent, render, screen } from '@testing-library/react-native';
import type { TextInputProps } from 'react-native';

import { useToasts } from '../dialogs/showToast';
import { ScaledTextInput } from './ScaledTextInput';

const typed = jest.fn();

async function type(text: string, field: TextInputProps) {
  useToasts.setState({ shown: null });
  await render(<ScaledTextInput aria-label="Field" {...field} onChangeText={typed} />);
  await fireEvent.changeText(screen.getByLabelText('Field'), text);
  return useToasts.getState().shown?.text;
}

test.each<[string, TextInputProps, string]>([
  ['१००.५', { keyboardType: 'decimal-pad' }, '100.5'],
  ['९८१०', { inputMode: 'tel' }, '9810'],
  ['कमरा १२', {}, 'कमरा १२'],
])('%s in a field with %j', async (text, field, taken) => {
  await type(text, field);
  expect(typed).toHaveBeenLastCalledWith(taken);
});

test('a long text that fills its field may have lost its end, and people read so', async () => {
  const field = { multiline: true, maxLength: 4000 };
  expect(await type('a'.repeat(4000), field)).toMatch(/^Only 4,000 letters fit here/);
  expect(await type('a'.repeat(3999), field)).toBeUndefined();
  expect(await type('a'.repeat(40), { maxLength: 40 })).toBeUndefined();
});
