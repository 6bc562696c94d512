import { OWN_WORDS, ownWords } from '@/core/session/ownWords';
import { lostShot, type MediaKind, openCamera, type ShotWish } from '@/device/pictures/pickMedia';

/** Who has the camera open. */
const KEY = `${OWN_WORDS.typed}shot-for`;

const ignore = () => undefined;

/** Opens the camera for a field that has a name: phones with little memory end the app behind it. */
export async function shootFor(name: string, kind: MediaKind, wish?: ShotWish) {
  const isNoted = ownWords.set(KEY, name).catch(ignore);
  const shot = await openCamera(kind, wish);
  await isNoted.then(() => ownWords.remove(KEY)).catch(ignore);
  return shot;
}

/** What was taken for this field when the app had ended. */
export async function lostShotFor(name: string) {
  if ((await ownWords.get(KEY).catch(ignore)) !== name) return null;
  await ownWords.remove(KEY).catch(ignore);
  return lostShot();
}
