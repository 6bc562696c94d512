import { blockScreenshots } from './screenshots';

/** Only the window's own flag is made up: it is up while any reason is left. */
const mockReasons = new Set<string>();
jest.mock('expo-screen-capture', () => ({
  preventScreenCaptureAsync: jest.fn(async (key: string) => void mockReasons.add(key)),
  allowScreenCaptureAsync: jest.fn(async (key: string) => void mockReasons.delete(key)),
}));

test('the app lock lifts no group’s block, and a group not the lock’s', () => {
  const [unlock, leaveGroup] = [blockScreenshots('lock'), blockScreenshots('group')];
  leaveGroup();
  expect([...mockReasons]).toEqual(['lock']);
  unlock();
  expect(mockReasons.size).toBe(0);
});
