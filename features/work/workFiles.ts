/**
 * Puts a file's size and type into short words; the no-break space keeps a number and its unit on
 * one line.
 */
const sized = (amount: string | number, unit: string) => `${amount}\u00A0${unit}`;

/** In decimal units. */
export function fileSize(bytes: number | null | undefined) {
  if (!bytes) return null;
  if (bytes >= 1e9) return sized((bytes / 1e9).toFixed(1), 'GB');
  if (bytes >= 1e7) return sized(Math.round(bytes / 1e6), 'MB');
  // One decimal below 10 MB, none from there: 2,500,000 bytes give 2.5 MB, 12,400,000 give 12 MB.
  if (bytes >= 1e6) return sized((bytes / 1e6).toFixed(1).replace(/\.0$/, ''), 'MB');
  // Under 500 bytes would round to 0, so 1 KB is the least.
  return sized(Math.max(1, Math.round(bytes / 1000)), 'KB');
}

/** "DOCX": the name's ending, else a word for its type. */
export function fileExt(name: string | null | undefined, mime: string | null | undefined) {
  const ending = /\.([a-z\d]{1,4})$/i.exec(name ?? '')?.[1];
  if (ending) return ending.toUpperCase();
  if (mime?.startsWith('image/')) return 'IMG';
  if (mime?.startsWith('video/')) return 'MP4';
  return mime === 'application/pdf' ? 'PDF' : 'FILE';
}
