import { Alert, AppState } from 'react-native';

import { showAlert } from './alert';

const stay = jest.fn();
const buttons = [{ text: 'Stay', style: 'cancel' as const, onPress: stay }, { text: 'Leave' }];
const come = (state: 'background' | 'active') => {
  AppState.currentState = state;
  for (const [, listener] of jest.mocked(AppState.addEventListener).mock.calls) listener(state);
};

test('what is asked while another app is in front is asked on the way back', () => {
  const alert = jest.spyOn(Alert, 'alert').mockReturnValue(undefined);
  come('background');
  showAlert('It failed', null, buttons);
  expect(alert).not.toHaveBeenCalled();
  come('active');
  expect(alert).toHaveBeenCalledTimes(1);
  // Android shows one alert at a time: the next has taken its place.
  alert.mock.calls[0]![3]!.onDismiss!();
  expect(stay).toHaveBeenCalledTimes(1);
});
