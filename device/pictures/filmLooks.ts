/** Left alone, cameras write up to 200 MB a minute. Of the "long" look ten minutes can still be uploaded. */
export const FILM_LOOKS = {
  short: { lines: 1080, bitsPerSecond: 8_000_000 },
  long: { lines: 720, bitsPerSecond: 2_400_000 },
} as const;
