/*
 * Checks which address stop() gives for each kind of answer from the native recorder.
 */
import { AudioModule } from 'expo-audio';

import { recordVoice } from './recordVoice';

jest.mock('./keepAwake', () => ({ keepAwake: () => () => undefined }));
// The presets stay real, because recordVoice takes them apart as soon as it is loaded.
jest.mock('expo-audio', () => ({
  ...jest.requireActual('expo-audio'),
  AudioModule: { AudioRecorder: jest.fn() },
}));

const FILE = 'file:///cache/Audio/note.m4a';

test.each([
  ['a recording is handed over', { url: FILE }, FILE],
  ['one that a full phone could not finish is not', { isRecording: false }, null],
  ['an iPhone says nothing of it', undefined, FILE],
])('%s', async (_, ended, expected) => {
  // Its uri is set in every case, so null can only come from an answer without a url.
  const recorder = {
    uri: FILE,
    addListener: () => ({ remove: () => undefined }),
    prepareToRecordAsync: async () => undefined,
    record: () => undefined,
    stop: async () => ended,
  };
  jest.mocked(AudioModule.AudioRecorder as unknown as () => object).mockImplementation(() => recorder);
  const recording = await recordVoice(1000, () => undefined);
  expect(await recording.stop()).toBe(expected);
});
