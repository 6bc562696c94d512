import type { PictureSource } from './PictureView';

const MOST_KEPT = 120;

interface Kept {
  loading: Promise<string>;
  address?: string;
}

const kept = new Map<string, Kept>();
const keyOf = ({ uri, headers }: PictureSource) => `${headers?.authorization ?? ''} ${uri}`;

async function load({ uri, headers }: PictureSource) {
  const answer = await fetch(uri, { headers });
  if (!answer.ok) throw new Error(`The picture was refused with ${answer.status}`);
  return URL.createObjectURL(await answer.blob());
}

/** The address in memory of a picture that was fetched before. */
export const knownPicture = (source: PictureSource) => kept.get(keyOf(source))?.address;

/** An image element cannot send a header: such pictures are fetched once and drawn from memory. */
export function privatePicture(source: PictureSource): Promise<string> {
  const key = keyOf(source);
  const known = kept.get(key);
  if (known) return known.loading;
  const picture: Kept = { loading: load(source) };
  kept.set(key, picture);
  picture.loading.then(
    (address) => (picture.address = address),
    () => kept.delete(key),
  );
  const [oldest] = kept;
  if (kept.size > MOST_KEPT && oldest) {
    kept.delete(oldest[0]);
    oldest[1].loading.then(URL.revokeObjectURL, () => undefined);
  }
  return picture.loading;
}

export function forgetPrivatePictures() {
  for (const { loading } of kept.values()) loading.then(URL.revokeObjectURL, () => undefined);
  kept.clear();
}
