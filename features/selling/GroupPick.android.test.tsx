/*
 * Checks that `GroupPick` ignores a press that follows too closely on a press elsewhere.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';

import { Button } from '@/kit/buttons/Button';

import { GroupPick } from './GroupPick';

test('the second of two quick taps on a question gives no group away', async () => {
  const give = jest.fn();
  await render(
    <>
      <Button title="Keep it" onPress={() => undefined} />
      <GroupPick name="10K squad" meta="Premium" on={false} onPress={give} />
    </>,
  );
  // Both taps land on the same spot, as when a closing question uncovers the row.
  const tap = (name: string, timestamp: number) =>
    fireEvent.press(screen.getByText(name), { nativeEvent: { pageX: 200, pageY: 500, timestamp } });
  await tap('Keep it', 1000);
  // 150 ms after the first tap; the later one at 3000 comes 1850 ms after this and counts.
  await tap('10K squad', 1150);
  expect(give).not.toHaveBeenCalled();
  await tap('10K squad', 3000);
  expect(give).toHaveBeenCalledTimes(1);
});
