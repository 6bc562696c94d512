import { followPath, useOverlay } from './useOverlay';

const at = (now: number) => jest.spyOn(Date, 'now').mockReturnValue(now);
const state = () => useOverlay.getState();
const follow = (path: string) => followPath(path, state());

test('an overlay stands over the screen where the navigation lands, and goes when the person moves on', () => {
  at(10_000);
  state().open({ kind: 'join', code: 'abc' });
  follow('/join/abc');
  expect(state().over).toBeNull();
  follow('/');
  at(11_400);
  follow('/messages');
  expect(state()).toMatchObject({ over: '/messages', settledAt: 11_400 });
  at(20_000);
  follow('/messages');
  expect(state().content).not.toBeNull();
  follow('/me');
  expect(state()).toMatchObject({ content: null, over: null, settledAt: 0 });
});

test('another overlay takes the place of the first and forgets its screen', () => {
  state().open({ kind: 'join', code: 'abc' });
  follow('/');
  state().open({ kind: 'payment-failed', subscriptionId: 's' });
  expect(state()).toMatchObject({ content: { kind: 'payment-failed' }, over: null });
});
