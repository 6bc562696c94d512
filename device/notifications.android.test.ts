import { type NotificationTap, onNotificationTap, pushAddress } from './notifications';

type Tell = (response: object) => void;
let mockTell: Tell;
const mockChannel = jest.fn();
jest.mock('expo-notifications', () => ({
  AndroidImportance: { HIGH: 6 },
  setNotificationChannelAsync: async (id: string, { importance }: { importance: number }) =>
    mockChannel(id, importance),
  getDevicePushTokenAsync: async () => ({ data: `token after ${mockChannel.mock.calls}` }),
  addNotificationResponseReceivedListener: (tell: Tell) => {
    mockTell = tell;
    return { remove: () => undefined };
  },
}));

test('a newer notification in the place of one that was tapped is another one', () => {
  const taps: NotificationTap[] = [];
  onNotificationTap((tap) => taps.push(tap));
  // Android knows both by their tag, and may tell of one tap twice.
  for (const date of [9, 9, 10])
    mockTell({ notification: { date, request: { identifier: 'the chat', content: { data: date } } } });
  const [first, twice, newer] = taps.map(({ id }) => id);
  expect([first === twice, first === newer]).toEqual([true, false]);
});

test('a phone that asks nobody has a channel for its notifications, too', async () => {
  expect(await pushAddress()).toBe('token after default,6');
});
