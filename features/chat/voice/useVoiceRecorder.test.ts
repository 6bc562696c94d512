import { act, renderHook } from '@testing-library/react-native';

import * as recording from './recording';
import { useVoiceRecorder } from './useVoiceRecorder';

jest.mock('./recording', () => ({
  mayRecord: jest.fn(async () => true),
  stopAllPlayback: jest.fn(),
  recordVoice: jest.fn(async () => ({ length: () => 0, stop: async () => null })),
}));
beforeEach(() => jest.clearAllMocks());

const open = () => renderHook(() => useVoiceRecorder({ maxMs: 1000, onLimit: () => undefined }));

test('two presses before the microphone is on make one recording', async () => {
  const { result } = await open();
  await act(() => Promise.all([result.current.start(), result.current.start()]));
  expect(recording.recordVoice).toHaveBeenCalledTimes(1);
  expect(result.current.recording).toBe(true);
});

test('whoever has left before its code is there is not asked for a microphone', async () => {
  const { result, unmount } = await open();
  await unmount();
  expect(await result.current.start()).toBeNull();
  expect(recording.mayRecord).not.toHaveBeenCalled();
});
