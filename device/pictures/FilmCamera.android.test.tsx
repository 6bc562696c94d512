/*
 * Plays a recording that fails for lack of space through the real FilmCamera, with the camera and
 * the length check mocked. The same failure must reject when the file cannot be played, and give
 * the film when it can.
 */
import { render } from '@testing-library/react-native';
import { CameraView } from 'expo-camera';
import { Directory, File, Paths } from 'expo-file-system';
import { createRef, type Ref, useImperativeHandle } from 'react';

import { mediaLength } from '../sound/mediaLength';
import { FilmCamera, type FilmCameraHandle } from './FilmCamera';

jest.mock('../sound/keepAwake', () => ({ keepAwake: () => () => undefined }));
jest.mock('../sound/mediaLength', () => ({ mediaLength: jest.fn() }));
jest.mock('expo-camera', () => ({ CameraView: jest.fn() }));

const folder = new Directory(Paths.cache, 'Camera');
const film = new File(folder, 'new.mp4');

/** The phone gets full while it films. */
async function recordAsync() {
  // Leaves a new file behind before failing, which is how FilmCamera finds the partial film.
  film.create({ overwrite: true });
  throw new Error('Not enough storage');
}

function FullPhone({ ref }: { ref: Ref<object> }) {
  useImperativeHandle(ref, () => ({ recordAsync }));
  return null;
}

test('what was filmed until the phone was full is kept, where it can be played', async () => {
  jest.mocked(CameraView as unknown as typeof FullPhone).mockImplementation(FullPhone);
  folder.create();
  // Was there before the recording, so it must not be taken for the new film.
  new File(folder, 'old.mp4').create();
  const ref = createRef<FilmCameraHandle>();
  await render(<FilmCamera ref={ref} lens="back" length="long" onReady={() => undefined} />);
  // No length means the file cannot be played, so the camera's own error comes through.
  jest.mocked(mediaLength).mockResolvedValue(undefined);
  await expect(ref.current!.record(600)).rejects.toThrow('Not enough storage');
  // Otherwise the second recording would count the file among the old ones and find nothing new.
  film.delete();
  jest.mocked(mediaLength).mockResolvedValue(300);
  expect(await ref.current!.record(600)).toEqual({ uri: film.uri, mimeType: 'video/mp4', ending: 'mp4' });
});
