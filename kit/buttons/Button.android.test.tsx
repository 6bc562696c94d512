/*
 * Presses a rendered button and checks what reaches the callback, the haptics mock and the toast
 * store. Between them the tests pin down one press: the action, then the feedback, and neither
 * when a reason, a disabled state or loading stands in the way. The mock and the toast store live
 * at module level, so both are reset before each test.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';

import { vibrate } from '@/device/haptics';

import { Button } from './Button';
import { HintGateContext } from '../contexts';
import { useToasts } from '../dialogs/showToast';

jest.mock('@/device/haptics', () => ({ vibrate: jest.fn(async () => undefined) }));

beforeEach(() => {
  jest.clearAllMocks();
  useToasts.setState({ shown: null });
});

const press = () => fireEvent.press(screen.getByRole('button'));

test('a press acts first and is felt then', async () => {
  // Checked inside the callback, since afterwards the feedback has already happened.
  const onPress = jest.fn(() => expect(vibrate).not.toHaveBeenCalled());
  await render(<Button title="Join" onPress={onPress} />);
  await press();
  expect(onPress).toHaveBeenCalledTimes(1);
  expect(vibrate).toHaveBeenCalledWith('press');
});

test('a button with a reason against it says so instead of acting', async () => {
  const onPress = jest.fn();
  await render(<Button title="Join" onPress={onPress} whyNot="Pick a time first" />);
  await press();
  expect(useToasts.getState().shown).toMatchObject({ text: 'Pick a time first', icon: 'info', bottom: 104 });
  expect(onPress).not.toHaveBeenCalled();
  expect(vibrate).not.toHaveBeenCalled();
});

test('a form’s disabled button shows what is missing; a busy one does nothing', async () => {
  const gate = { shown: false, reveal: jest.fn() };
  const onPress = jest.fn();
  // One flag drives both props, so the button is either disabled or loading, never both.
  const form = (busy: boolean) => (
    <HintGateContext.Provider value={gate}>
      <Button title="Next" onPress={onPress} disabled={!busy} loading={busy} />
    </HintGateContext.Provider>
  );
  const { rerender } = await render(form(false));
  await press();
  expect(gate.reveal).toHaveBeenCalledTimes(1);
  await rerender(form(true));
  await press();
  expect(gate.reveal).toHaveBeenCalledTimes(1);
  expect(onPress).not.toHaveBeenCalled();
});
