/*
 * Takes the lock through one long story: start, failed check, unlock, and two absences. The
 * phone's storage, the app's state and the clock are all faked, so the test decides when a check
 * passes and how long the person was away. Each step starts from the state that the last one left,
 * so their order matters.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { AppState, Text } from 'react-native';

import { useLock } from '@/core/session/useLock';
import { secureStorage } from '@/device/storage/secureStorage';

import { AppLock } from './AppLock';

jest.mock('@/device/storage/secureStorage');
jest.mock('@/kit/feedback', () => ({ tap: jest.fn(), light: jest.fn() }));
const phone = jest.mocked(secureStorage);

/** The phone's check of the finger, which the person passes or not. */
let passes = false;
// Only a read that prompts can fail; the others find a stored value.
phone.get.mockImplementation(async (key, options) => {
  if (options?.prompt && !passes) throw new Error('Cancelled');
  return key ? '1' : null;
});

let turn: (state: 'active' | 'background') => Promise<void>;
beforeEach(() => {
  jest.spyOn(AppState, 'addEventListener').mockImplementation((_, listener) => {
    listeners.add(listener as never);
    return { remove: () => listeners.delete(listener as never) } as never;
  });
  const listeners = new Set<(state: string) => void>();
  turn = (state) =>
    act(async () => {
      // Set before the listeners run, so that both ways of asking agree.
      AppState.currentState = state;
      listeners.forEach((listener) => listener(state));
    });
});

const content = () => screen.queryByText('My chats');
const lockScreen = () => screen.queryByText('zelmora is locked');

test('nothing of a locked app shows until the person proves who they are', async () => {
  AppState.currentState = 'active';
  await render(
    <AppLock>
      <Text>My chats</Text>
    </AppLock>,
  );
  // Before the lock's setting is loaded, neither the content nor the lock screen may show.
  expect([content(), lockScreen()]).toEqual([null, null]);

  await act(() => useLock.getState().load());
  expect(content()).toBeNull();
  expect(screen.getByText('That didn’t work. Try again.')).toBeTruthy();

  passes = true;
  await fireEvent.press(screen.getByText('Unlock'));
  expect([content() !== null, lockScreen()]).toEqual([true, null]);

  const now = jest.spyOn(Date, 'now');
  const leaveFor = async (ms: number) => {
    now.mockReturnValue(0);
    await turn('background');
    now.mockReturnValue(ms);
    // A check on return must fail, or it could open the lock before the test looks.
    passes = false;
    await turn('active');
  };
  await leaveFor(59_000);
  expect(lockScreen()).toBeNull();
  // Exactly a minute already locks.
  await leaveFor(60_000);
  expect(lockScreen()).not.toBeNull();
});
