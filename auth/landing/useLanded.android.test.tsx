import { setTimeout as wait } from 'node:timers/promises';

import { renderHook } from '@testing-library/react-native';

import { askForNotifications } from '@/device/notifications';
import { demoPeople } from '@/service/world/people';
import { accountOf } from '@/service/world/Person';

import { useLanded } from './useLanded';

jest.mock('expo-router', () => ({
  useRouter: () => ({ replace: jest.fn() }),
  useNavigationContainerRef: () => ({ getRootState: () => undefined }),
}));
jest.mock('@/device/notifications', () => ({
  notificationPermission: async () => 'undecided',
  askForNotifications: jest.fn(async () => 'granted'),
}));

test.each([
  ['asked when somebody comes back', false, 1],
  ['not asked yet when they are new', true, 0],
])('a phone that may still show alerts is %s', async (_, isNewAccount, times) => {
  jest.mocked(askForNotifications).mockClear();
  const { result: land } = await renderHook(useLanded);
  const account = accountOf(demoPeople(new Date().toISOString())[1]!);
  const tokens = { accessToken: 'access', refreshToken: 'refresh' };
  await land.current({ ...tokens, account, isNewAccount, deletionCancelled: false });
  await wait(100);
  expect(askForNotifications).toHaveBeenCalledTimes(times);
});
