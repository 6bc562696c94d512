import { dropSteps } from '@/core/cache/dropAccount';

import { kindOf } from './kindOf';
import type { UploadFile } from '@/device/files/UploadFile';

/** Where the pictures that were sent from this device lie on it, by the ids of their assets. */
const files = new Map<string, string>();

dropSteps.ownPictures = () => files.clear();

export function noteOwnPicture(assetId: string, { uri, mimeType }: UploadFile) {
  if (kindOf(mimeType) === 'image') files.set(assetId, uri);
}

/** Nobody has to load again what they have just sent. The file may be gone by now. */
export const ownPictureOf = (assetId: string) => files.get(assetId);
