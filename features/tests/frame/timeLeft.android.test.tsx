import { act, render } from '@testing-library/react-native';

import { announce } from '@/device/announce';

import { TimeLeft } from './TimeLeft';

jest.mock('@/device/announce', () => ({ announce: jest.fn() }));

afterEach(() => jest.useRealTimers());

test.each([
  ['of six minutes', 360, ['5 minutes left', '1 minute left', 'The time is up.']],
  ['of three', 180, ['1 minute left', 'The time is up.']],
])('a clock %s is heard when little is left, and at its end', async (_, seconds, said) => {
  const now = Date.parse('2026-03-09T10:00:00Z');
  jest.useFakeTimers({ now });
  const onOver = jest.fn();
  const { unmount } = await render(
    <TimeLeft endsAt={new Date(now + seconds * 1000).toISOString()} offset={0} onOver={onOver} />,
  );
  for (let second = 0; second < seconds + 2; second += 1) await act(() => jest.advanceTimersByTime(1000));
  expect(jest.mocked(announce).mock.calls.flat()).toEqual(said);
  expect(onOver).toHaveBeenCalledTimes(1);
  await unmount();
  jest.mocked(announce).mockClear();
});
