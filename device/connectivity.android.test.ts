import { addNetworkStateListener, getNetworkStateAsync } from 'expo-network';
import { AppState } from 'react-native';

import { useConnectivity } from './connectivity';

jest.mock('expo-network', () => ({
  addNetworkStateListener: jest.fn(),
  getNetworkStateAsync: jest.fn(async () => ({ isConnected: true })),
}));

test('who comes back to the app is online again, though the phone tells nothing of it', async () => {
  jest.useFakeTimers();
  const [[tell]] = jest.mocked(addNetworkStateListener).mock.calls as [[(state: object) => void]];
  const [[, come]] = jest.mocked(AppState.addEventListener).mock.calls as [
    [string, (state: 'active') => void],
  ];
  tell({ isConnected: false });
  // The system gives the network back a moment after the app has come to the front.
  jest.mocked(getNetworkStateAsync).mockResolvedValueOnce({ isConnected: false });
  come('active');
  await jest.advanceTimersByTimeAsync(1000);
  expect(useConnectivity.getState().offline).toBe(true);
  await jest.advanceTimersByTimeAsync(5000);
  expect(useConnectivity.getState().offline).toBe(false);
  expect(jest.getTimerCount()).toBe(0);
});
