import { fireEvent, render, screen } from '@testing-library/react-native';

import { DeleteMessageSheet } from './DeleteMessageSheet';

jest.mock(
  'react-native-safe-area-context',
  () => jest.requireActual('react-native-safe-area-context/jest/mock').default,
);

const sheet = (onConfirm: jest.Mock, props: object = {}) => (
  <DeleteMessageSheet open onClose={() => undefined} onConfirm={onConfirm} {...props} />
);
const press = (name: string | RegExp) => fireEvent.press(screen.getByRole('button', { name }));

test('a failed deletion for me is tried again for me, and the next opening starts anew', async () => {
  const onConfirm = jest.fn();
  const { rerender } = await render(sheet(onConfirm));
  await fireEvent.press(screen.getByRole('radio', { name: /Delete for me/ }));
  await press(/^Delete/);
  await rerender(sheet(onConfirm, { pending: true }));
  await rerender(sheet(onConfirm, { error: 'Not now' }));
  await press(/^Delete/);
  await rerender(sheet(onConfirm, { open: false }));
  await rerender(sheet(onConfirm));
  await press(/^Delete/);
  expect(onConfirm.mock.calls).toEqual([['me'], ['me'], ['everyone']]);
});

test('who may only hide a message is asked nothing else', async () => {
  const onConfirm = jest.fn();
  await render(sheet(onConfirm, { everyone: false, initial: 'everyone' }));
  expect(screen.getAllByRole('radio')).toHaveLength(1);
  await press(/^Delete/);
  expect(onConfirm).toHaveBeenCalledWith('me');
});
