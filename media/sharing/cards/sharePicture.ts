import { savePhoto } from '@/device/pictures/savePhoto';
import { canSharePictures, shareStoredPicture } from '@/device/pictures/shareStoredPicture';
import type { TextToShare } from '@/device/links/shareText';
import { requestPerm } from '@/media/permissions/askPermission';

import { copyShareText } from '../copyShare';
import { type ShareOutcome, shareOrCopy } from '../shareOrCopy';
import { fetchCard } from './fetchCard';

/**
 * How a share of a picture ended. "shared-link-copied": the picture went out and the link waits on the clipboard.
 * "copied": only the link was copied. "denied": the photo library is closed to the app.
 */
export type PictureShareOutcome = ShareOutcome | 'shared-link-copied' | 'saved' | 'no-picture' | 'denied';

const copied = ({ url, message }: TextToShare) =>
  copyShareText(url || message).then(
    () => true,
    () => false,
  );

async function send(uri: string, title: string | undefined, isCopied: boolean): Promise<PictureShareOutcome> {
  await shareStoredPicture({ uri, title });
  return isCopied ? 'shared-link-copied' : 'shared';
}

/** Offers the picture to other apps, with the link on the clipboard to be pasted beside it. */
export async function sharePicture(
  pictureUrl: string,
  name: string,
  request: TextToShare,
): Promise<PictureShareOutcome> {
  const picture = await fetchCard(pictureUrl, name);
  if (!picture) return shareOrCopy(request);
  const isCopied = await copied(request);
  if (await canSharePictures()) return send(picture, request.title, isCopied);
  // Nothing went out yet: a link that was not copied either is offered as a text.
  return isCopied ? 'copied' : shareOrCopy(request);
}

/** The same for a story, where the link becomes a sticker. */
export async function shareStory(
  pictureUrl: string,
  name: string,
  request: TextToShare,
): Promise<PictureShareOutcome> {
  const isCopied = await copied(request);
  const picture = await fetchCard(pictureUrl, name);
  if (picture && (await canSharePictures())) return send(picture, request.title, isCopied);
  return isCopied ? 'copied' : shareOrCopy(request);
}

/** Adds the picture to the person's photos. */
export async function savePicture(pictureUrl: string, name: string): Promise<PictureShareOutcome> {
  const permission = await requestPerm('savePhotos');
  if (permission !== 'granted' && permission !== 'limited') return 'denied';
  const picture = await fetchCard(pictureUrl, name);
  if (!picture) return 'no-picture';
  await savePhoto(picture);
  return 'saved';
}
