import { pickBrowserFiles, uploadFileOf } from '../files/pickBrowserFiles';
import type { LibraryRequest, MediaKind, ShotWish } from './pickMedia';
import type { UploadFile } from '../files/UploadFile';

const ACCEPTED = { photo: 'image/*', video: 'video/*' };

/**
 * Nothing when the person turns away. A browser cannot cut films: they come whole. Its window knows no limit: all that was
 * picked is handed on, so that nothing is lost without a word.
 */
export async function pickFromLibrary({
  kinds,
  most,
  aspect,
  edit = Boolean(aspect),
}: LibraryRequest): Promise<UploadFile[]> {
  const accept = kinds.map((kind) => ACCEPTED[kind]).join();
  const picked = await pickBrowserFiles({ accept, many: !edit && most > 1 });
  return Promise.all(picked.map((file) => uploadFileOf(file, 'ImagePicker')));
}

export async function openCamera(kind: MediaKind, { lens }: ShotWish = {}): Promise<UploadFile | null> {
  const [shot] = await pickBrowserFiles({
    accept: ACCEPTED[kind],
    capture: lens === 'front' ? 'user' : 'environment',
  });
  return shot ? uploadFileOf(shot, 'Camera') : null;
}

/** A browser goes on behind the camera. */
export const lostShot = async (): Promise<UploadFile | null> => null;
