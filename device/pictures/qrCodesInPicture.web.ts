import { qrCodeIn } from './qrCodeIn';

export async function qrCodesInPicture(uri: string) {
  const picture = await createImageBitmap(await (await fetch(uri)).blob());
  const text = await qrCodeIn(picture, picture.width, picture.height);
  return text ? [text] : [];
}
