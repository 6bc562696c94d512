import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Alert, Text, View } from 'react-native';

import { alertSlots } from '@/device/alertSlots';
import { showAlert } from '@/device/alert';

import { coverSecondTap, SecondTapCover, useCoverOnClose } from './SecondTapCover';

const hidden = { includeHiddenElements: true };
const covers = () => screen.queryAllByTestId('second-tap', hidden).map(({ props }) => props.style[1]);

afterEach(() => jest.useRealTimers());

/** A question with a window of its own. */
const Question = ({ words }: { words: string }) => (
  <View onStartShouldSetResponderCapture={useCoverOnClose(true)}>
    <Text>{words}</Text>
    <SecondTapCover />
  </View>
);

test('where a question closed, the page takes no second tap; the question that comes next is free', async () => {
  jest.useFakeTimers();
  const page = (words: string) => (
    <>
      <Question key={words} words={words} />
      <SecondTapCover />
    </>
  );
  await render(page('Leave?'));
  await act(() => jest.advanceTimersByTime(1000));
  const touch = { nativeEvent: { pageX: 200, pageY: 500 } };
  await fireEvent(screen.getByText('Leave?'), 'startShouldSetResponderCapture', touch);
  await act(() => jest.advanceTimersByTime(20));
  await screen.rerender(page('Tell them why?'));
  expect(covers()).toEqual([{ left: 168, top: 468, width: 64, height: 64 }]);
  await act(() => jest.advanceTimersByTime(400));
  expect(covers()).toEqual([]);
});

test('an answered alert of the system covers the window for a moment', async () => {
  alertSlots.answered = coverSecondTap;
  const alert = jest.spyOn(Alert, 'alert').mockReturnValue(undefined);
  await render(<SecondTapCover />);
  showAlert('Leave?', null, [{ text: 'Leave' }]);
  expect(covers()).toEqual([]);
  await act(() => alert.mock.calls[0]![2]![0]!.onPress!());
  expect(covers()).toEqual([{ left: 0, top: 0, right: 0, bottom: 0 }]);
});

test('a sheet that closes with the alert over it leaves the window covered', async () => {
  jest.useFakeTimers();
  alertSlots.answered = coverSecondTap;
  const alert = jest.spyOn(Alert, 'alert').mockReturnValue(undefined);
  const page = (sheet: boolean) => (
    <>
      {sheet ? <Question words="Delete" /> : null}
      <SecondTapCover />
    </>
  );
  await render(page(true));
  const touch = { nativeEvent: { pageX: 200, pageY: 500 } };
  await fireEvent(screen.getByText('Delete'), 'startShouldSetResponderCapture', touch);
  showAlert('Delete?', null, [{ text: 'Delete' }]);
  await act(() => jest.advanceTimersByTime(1000));
  await act(() => alert.mock.lastCall![2]![0]!.onPress!());
  await screen.rerender(page(false));
  expect(covers()).toEqual([{ left: 0, top: 0, right: 0, bottom: 0 }]);
});
