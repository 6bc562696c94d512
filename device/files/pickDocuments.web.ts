import { pickBrowserFiles, uploadFileOf } from './pickBrowserFiles';
import type { DocumentRequest } from './pickDocuments';

/** Nothing when the person turns away. */
export async function pickDocuments({ types, many = false }: DocumentRequest) {
  const picked = await pickBrowserFiles({ accept: types?.join(), many });
  return Promise.all(picked.map((file) => uploadFileOf(file, 'DocumentPicker')));
}
