import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { AppState } from 'react-native';

import { appUpdates } from '@/device/appUpdates';
import { markUnsaved } from '@/kit/layout/leaveAskers';

import { UpdatesLifecycle } from './UpdatesLifecycle';

jest.mock('@/device/appUpdates', () => ({
  appUpdates: {
    isEnabled: true,
    isAvailable: async () => true,
    fetch: async () => undefined,
    restart: jest.fn(),
  },
}));

test('a new version is offered once, on a return to the app at which nobody is writing', async () => {
  const listen = jest.spyOn(AppState, 'addEventListener');
  const saved = markUnsaved();
  await render(<UpdatesLifecycle />);
  const comeBack = () => act(async () => listen.mock.calls.forEach(([, listener]) => listener('active')));
  const offer = () => screen.queryByText('Update now');
  await comeBack();
  expect(offer()).toBeNull();

  saved();
  await comeBack();
  await fireEvent.press(offer()!);
  expect(appUpdates.restart).toHaveBeenCalledTimes(1);

  await fireEvent.press(screen.getByText('Later'));
  await comeBack();
  expect(offer()).toBeNull();
});
