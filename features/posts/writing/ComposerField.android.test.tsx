import { fireEvent, render, screen } from '@testing-library/react-native';

import { ComposerField } from './ComposerField';
import { useTypedText } from './useTypedText';

jest.mock('@/device/window/hasKeyboard', () => ({ hasKeyboard: () => true }));

function Field({ onSend }: { onSend: () => void }) {
  return <ComposerField typed={useTypedText()} placeholder="" label="Message" height={46} onSend={onSend} />;
}

test.each([
  ['sends', {}, 1],
  ['with Shift begins a line', { shiftKey: true }, 0],
  ['that takes a suggested word sends nothing', { isComposing: true }, 0],
  ['that takes one in Safari sends nothing, either', { isComposing: false, keyCode: 229 }, 0],
])('Enter %s', async (_, more, times) => {
  const send = jest.fn();
  await render(<Field onSend={send} />);
  await fireEvent(screen.getByLabelText('Message'), 'keyPress', {
    nativeEvent: { key: 'Enter', keyCode: 13, ...more },
    preventDefault: jest.fn(),
  });
  expect(send).toHaveBeenCalledTimes(times);
});
