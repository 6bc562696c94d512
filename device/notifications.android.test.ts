import { type NotificationTap, onNotificationTap } from './notifications';

type Tell = (response: object) => void;
let mockTell: Tell;
jest.mock('expo-notifications', () => ({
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
