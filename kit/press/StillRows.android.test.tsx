import { act, fireEvent, render, screen } from '@testing-library/react-native';

import { Press } from './Press';
import { StillRows } from './StillRows';

test('a tap on what has just moved under the thumb decides nothing, until it can have been read', async () => {
  jest.useFakeTimers();
  const onPress = jest.fn();
  const list = (...rows: string[]) => (
    <StillRows rows={rows}>
      {rows.map((row) => (
        <Press key={row} role="button" aria-label={row} onPress={() => onPress(row)} />
      ))}
    </StillRows>
  );
  const { rerender } = await render(list('insult', 'joke'));
  const press = (row: string) => fireEvent.press(screen.getByRole('button', { name: row }));

  await rerender(list('insult', 'joke', 'link'));
  await press('insult');
  expect(onPress).toHaveBeenCalledTimes(1);

  await act(() => jest.advanceTimersByTime(1000));
  await rerender(list('child at risk', 'insult', 'joke', 'link'));
  await press('child at risk');
  expect(onPress).toHaveBeenCalledTimes(1);
  await act(() => jest.advanceTimersByTime(1000));
  await press('child at risk');
  expect(onPress).toHaveBeenLastCalledWith('child at risk');
  jest.useRealTimers();
});
