import { savePhoto } from '@/device/pictures/savePhoto';
import { canSharePictures, shareStoredPicture } from '@/device/pictures/shareStoredPicture';
import type { UploadFile } from '@/device/files/UploadFile';
import { type ViewShot, viewPicture } from '@/device/pictures/viewPicture';
import { requestPerm } from '@/media/permissions/askPermission';
import type { PictureShareOutcome } from '@/media/sharing/cards/sharePicture';
import { copyShareText } from '@/media/sharing/copyShare';

/** Adds the view to the person's photos. */
export async function saveCardImage(shot: ViewShot): Promise<PictureShareOutcome> {
  const permission = await requestPerm('savePhotos');
  if (permission !== 'granted' && permission !== 'limited') return 'denied';
  await savePhoto(await viewPicture(shot));
  return 'saved';
}

/** Offers the view to other apps, with the link on the clipboard. Where pictures cannot go out, only the link is there. */
export async function shareCardImage(
  shot: ViewShot,
  { url, title }: { url: string; title: string },
): Promise<PictureShareOutcome> {
  const uri = await viewPicture(shot);
  const isCopied = await copyShareText(url).then(
    () => true,
    () => false,
  );
  if (await canSharePictures()) await shareStoredPicture({ uri, title });
  else if (isCopied) return 'copied';
  else throw new Error('Neither the picture nor the link could go out');
  return 'shared';
}

/** The view as a file to upload. */
export async function captureForUpload(shot: ViewShot): Promise<UploadFile> {
  return { uri: await viewPicture(shot), name: `${shot.name}.png`, mimeType: 'image/png', size: null };
}
