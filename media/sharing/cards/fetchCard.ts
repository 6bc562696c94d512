import { downloadFile } from '@/device/files/downloadFile';

const FOLDER = 'share-cards';
const TRIES = 3;
const PAUSE_MS = 1500;

const pause = () => new Promise((done) => setTimeout(done, PAUSE_MS));

/** A short name for an address: the same one each time. */
export function shortHash(text: string): string {
  let hash = 0;
  for (let at = 0; at < text.length; at++) hash = (Math.imul(hash, 31) + text.charCodeAt(at)) | 0;
  return (hash >>> 0).toString(36);
}

async function download(url: string, name: string): Promise<string | null> {
  const ending = url.includes('size=link') ? 'jpg' : 'png';
  const file = `${name.replace(/[^\w.-]/g, '')}-${shortHash(url)}.${ending}`;
  for (let tries = 1; ; tries++) {
    try {
      return await downloadFile(url, FOLDER, file);
    } catch {
      if (tries === TRIES) return null;
      await pause();
    }
  }
}

const cards = new Map<string, Promise<string | null>>();

/** The file of a picture, downloaded once however many ask; null when it cannot be had. */
export function fetchCard(url: string, name: string): Promise<string | null> {
  const key = `${url}#${name}`;
  const known = cards.get(key);
  if (known) return known;
  const card = download(url, name).then((file) => {
    if (!file) cards.delete(key);
    return file;
  });
  cards.set(key, card);
  return card;
}

/** Their files went with the cache. */
export const forgetCards = () => cards.clear();

/** Begins the download before anyone needs it. */
export const prepareCard = fetchCard;
