import { ownWords } from '@/core/session/ownWords';
import { lostShot, type MediaKind, openCamera, type ShotWish } from '@/device/pictures/pickMedia';
import { SHOT_FOR } from '@/device/pictures/shotFor';

const ignore = () => undefined;

/** Opens the camera for a field that has a name: phones with little memory end the app behind it. */
export async function shootFor(name: string, kind: MediaKind, wish?: ShotWish) {
  const isNoted = ownWords.set(SHOT_FOR, name).catch(ignore);
  const shot = await openCamera(kind, wish);
  await isNoted.then(() => ownWords.remove(SHOT_FOR)).catch(ignore);
  return shot;
}

/** What was taken for this field when the app had ended. */
export async function lostShotFor(name: string) {
  if ((await ownWords.get(SHOT_FOR).catch(ignore)) !== name) return null;
  await ownWords.remove(SHOT_FOR).catch(ignore);
  return lostShot();
}
