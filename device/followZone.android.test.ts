import { reloadAppAsync } from 'expo';
import { runInThisContext } from 'node:vm';
import { AppState } from 'react-native';

import { followZone } from './followZone';

jest.mock('expo', () => ({ reloadAppAsync: jest.fn() }));

test('who comes back to the app in another time zone has its hours, once nothing unsent would be lost', () => {
  // Jest keeps an environment of its own, which the clock does not read.
  const inZone = (zone: string) => void runInThisContext(`process.env.TZ = '${zone}'`);
  const listen = jest.spyOn(AppState, 'addEventListener');
  const mayRestart = jest.fn(() => true);
  followZone(mayRestart);
  const restartsAfter = (state: 'active' | 'background') => {
    listen.mock.calls.forEach(([, listener]) => listener(state));
    return jest.mocked(reloadAppAsync).mock.calls.length;
  };
  expect(restartsAfter('active')).toBe(0);
  inZone('Asia/Dubai');
  expect(restartsAfter('background')).toBe(0);
  mayRestart.mockReturnValueOnce(false);
  expect(restartsAfter('active')).toBe(0);
  expect(restartsAfter('active')).toBe(1);
  inZone('Asia/Kolkata');
});
