const MOST_SEEN = 4000;
const seen = new Set<string>();

/** Pictures that were shown or loaded in this run: their caches hold them. */
export const isSeen = (url: string) => seen.has(url);

export function noteSeen(url: string) {
  if (seen.has(url)) return;
  if (seen.size >= MOST_SEEN) seen.clear();
  seen.add(url);
}

export const seenCount = () => seen.size;
