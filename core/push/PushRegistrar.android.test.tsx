import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, render, waitFor } from '@testing-library/react-native';
import { AppState } from 'react-native';

import type { Account } from '@/contract/account';
import { notePainted } from '@/core/boot/firstPaint';
import { setConnected } from '@/core/realtime/connection';
import { useAuth } from '@/core/session/useAuth';
import { useConnectivity } from '@/device/connectivity';

import { PushRegistrar } from './PushRegistrar';

/** Only the phone's own list and its address are made up. */
let mockShown = ['Asha wrote to you'];
let mockAddress = 'old';
let mockGranted = true;
type Handler = { handleNotification: (shown: object) => Promise<{ shouldPlaySound: boolean }> };
let mockHandler: Handler;
let mockPath = '/';
jest.mock('expo-router', () => ({ usePathname: () => mockPath }));
jest.mock('expo-notifications', () => ({
  AndroidImportance: {},
  setNotificationChannelAsync: async () => null,
  getPermissionsAsync: async () => ({ granted: mockGranted }),
  getDevicePushTokenAsync: async () => ({ data: mockAddress }),
  unregisterForNotificationsAsync: async () => void (mockAddress = 'new'),
  getLastNotificationResponse: () => null,
  addNotificationResponseReceivedListener: () => ({ remove: () => undefined }),
  setNotificationHandler: (handler: Handler) => void (mockHandler = handler),
  dismissAllNotificationsAsync: async () => void (mockShown = []),
}));

const signIn = (id: string) =>
  useAuth
    .getState()
    .setSession({ accessToken: id, refreshToken: id, account: { id, locale: 'en' } as Account });
const open = () =>
  render(
    <QueryClientProvider client={new QueryClient()}>
      <PushRegistrar />
    </QueryClientProvider>,
  );

test('notifications stay on the phone when the app is closed, and go when its owner signs out', async () => {
  await signIn('asha');
  await (await open()).unmount();
  await open();
  expect(mockShown).toHaveLength(1);
  await act(() => useAuth.getState().signOut());
  expect(mockShown).toEqual([]);
});

test('alerts of somebody who signed out without a network no longer reach the phone once it has one', async () => {
  const sent = jest.spyOn(globalThis, 'fetch').mockRejectedValue(new Error('No network'));
  notePainted();
  await signIn('asha');
  await open();
  mockAddress = 'old';
  await act(async () => useConnectivity.setState({ offline: true }));
  await act(() => useAuth.getState().signOut());
  expect(mockAddress).toBe('old');
  await act(async () => useConnectivity.setState({ offline: false }));
  expect(mockAddress).toBe('new');

  sent.mockClear();
  await act(() => signIn('ravi'));
  await waitFor(() => expect(sent).toHaveBeenCalled());
  expect(await (sent.mock.calls[0]![0] as Request).json()).toMatchObject({ token: 'new' });
});

test('whoever allows notifications in the settings of the phone has them as soon as they are back', async () => {
  const sent = jest.spyOn(globalThis, 'fetch').mockRejectedValue(new Error('No network'));
  const listen = jest.spyOn(AppState, 'addEventListener');
  mockGranted = false;
  sent.mockClear();
  await signIn('neha');
  await open();
  const comeBack = () => act(async () => listen.mock.calls.forEach(([, tell]) => tell('active')));
  await comeBack();
  expect(sent).not.toHaveBeenCalled();
  mockGranted = true;
  await comeBack();
  await waitFor(() => expect(sent).toHaveBeenCalled());
});

test.each([
  ['a post of the group that is open', '/community/c1/groups/g1', '/groups/g1/messages/m1', false],
  ['a post of another group', '/community/c1/groups/g1', '/groups/g2/messages/m1', true],
  ['the end of the time in that group', '/community/c1/groups/g1', '/community/c1/groups/g1', true],
  ['an answer in the direct chat that is open', '/community/c1/dm', '/community/c1/dm', false],
  ['an answer in that of another community', '/community/c1/dm', '/community/c2/dm', true],
  ['a class whose page is open', '/community/c1/batches/b1', '/community/c1/batches/b1', true],
])('while the app is open, %s', async (_, path, link, rings) => {
  const ringsNow = async () =>
    (await mockHandler.handleNotification({ request: { content: { data: { link } } } })).shouldPlaySound;
  mockPath = path;
  await open();
  setConnected(true);
  expect(await ringsNow()).toBe(rings);
  // Without a connection the chat doesn't show it yet.
  setConnected(false);
  expect(await ringsNow()).toBe(true);
});
