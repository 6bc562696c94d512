import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, render } from '@testing-library/react-native';

import type { Account } from '@/contract/account';
import { useAuth } from '@/core/session/useAuth';

import { PushRegistrar } from './PushRegistrar';

/** Only the phone's own list is made up. */
let mockShown = ['Asha wrote to you'];
jest.mock('expo-notifications', () => ({
  getPermissionsAsync: async () => ({ granted: false, canAskAgain: false }),
  getLastNotificationResponse: () => null,
  addNotificationResponseReceivedListener: () => ({ remove: () => undefined }),
  dismissAllNotificationsAsync: async () => void (mockShown = []),
}));

test('notifications stay on the phone when the app is closed, and go when its owner signs out', async () => {
  const account = { id: 'asha', locale: 'en' } as Account;
  await useAuth.getState().setSession({ accessToken: 'access', refreshToken: 'refresh', account });
  const open = () =>
    render(
      <QueryClientProvider client={new QueryClient()}>
        <PushRegistrar />
      </QueryClientProvider>,
    );
  await (await open()).unmount();
  await open();
  expect(mockShown).toHaveLength(1);
  await act(() => useAuth.getState().signOut());
  expect(mockShown).toEqual([]);
});
