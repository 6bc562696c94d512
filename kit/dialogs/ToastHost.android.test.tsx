import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { AppState } from 'react-native';

import { stepsThere } from '@/device/window/stepsThere';

import { showToast } from './showToast';
import { ToastHost } from './ToastHost';

jest.mock('@/device/window/stepsThere', () => ({ stepsThere: jest.fn(() => false) }));

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const pass = (ms: number) => act(() => jest.advanceTimersByTime(ms));

test('a new toast takes the place of the last and has its own time', async () => {
  await render(<ToastHost />);
  await act(() => showToast('Saved'));
  await pass(1000);
  await act(() => showToast('Saved'));
  await pass(2900);
  expect(screen.getByText('Saved')).toBeOnTheScreen();
  await pass(200);
  expect(screen.queryByText('Saved')).toBeNull();
});

test('a toast with an action stays longer and leaves before it runs', async () => {
  const run = jest.fn(() => expect(screen.queryByText('Added')).toBeOnTheScreen());
  await render(<ToastHost />);
  await act(() => showToast('Added', { action: { label: 'Open bag', run } }));
  await pass(5900);
  await fireEvent.press(screen.getByText('Open bag'));
  expect(run).toHaveBeenCalledTimes(1);
  expect(screen.queryByText('Added')).toBeNull();
});

test('whoever gets to its button past all others has the time to', async () => {
  jest.mocked(stepsThere).mockReturnValue(true);
  await render(<ToastHost />);
  await act(() => showToast('Replaced', { action: { label: 'Undo', run: jest.fn() } }));
  await pass(25_000);
  expect(screen.getByText('Undo')).toBeOnTheScreen();
  await pass(6000);
  expect(screen.queryByText('Undo')).toBeNull();
});

test('what comes while another app is in front is there when its reader is back', async () => {
  await render(<ToastHost />);
  AppState.currentState = 'background';
  await act(() => showToast('Not saved'));
  await pass(60_000);
  AppState.currentState = 'active';
  for (const [, listener] of jest.mocked(AppState.addEventListener).mock.calls) listener('active');
  await pass(2900);
  expect(screen.getByText('Not saved')).toBeOnTheScreen();
  await pass(200);
  expect(screen.queryByText('Not saved')).toBeNull();
});
