/*
 * Turns names, report facts and star ratings into the short forms that consult screens show, with
 * pure functions that share no state.
 */
import { firstName as givenName } from '@/core/format/firstName';
import { fileSize } from '@/media/uploads/fileSize';

/**
 * A name in which no given name is found is used whole.
 */
export const firstName = (name: string) => givenName(name) || name;

/** Two letters that stand for a name. */
export function lettersOf(name: string) {
  // Array.from parts a word by code points, so a letter stored as two units is not cut in half.
  const words = name
    .trim()
    .split(/\s+/)
    .map((word) => Array.from(word));
  const [first = []] = words;
  // "Asha K Rao" gives AR, from its first and last words; "meera" has one word and gives ME. An
  // empty name gives ''.
  return (words.length > 1 ? [first[0], words.at(-1)?.[0]] : first.slice(0, 2)).join('').toUpperCase();
}

/** "1.2 MB · 4 pages" */
export const pdfFacts = (
  pageCount: number | null | undefined,
  sizeBytes: number | null | undefined,
  pages: (count: number) => string,
) => [sizeBytes && fileSize(sizeBytes), pageCount && pages(pageCount)].filter(Boolean).join(' · ') || null;

/** The look of a report, guessed from its title. */
export function reportTile(title: string) {
  // Marriage is looked for before the year, so "Marriage in 2027" gets the heart.
  if (/match|marriage|शादी|विवाह|मिलान/i.test(title)) return { icon: 'heart', tone: 'pink' } as const;
  // The word boundary keeps "Yearning" out. The Hindi words go without one, since \b knows only
  // ASCII letters.
  if (/\byear\b|\d{4}|साल|वर्ष/i.test(title)) return { icon: 'cal', tone: 'orange' } as const;
  return { icon: 'receipt', tone: 'violet' } as const;
}

export function ratingSpread(stars: readonly number[]) {
  const count = stars.length;
  const shareOf = (star: number) => (count > 0 ? stars.filter((each) => each === star).length / count : 0);
  // Shares are fractions of 1, and the average keeps one decimal: 5, 4, 4 make 4.33, shown as 4.3.
  // Without ratings the average is null, and reduce, which throws on an empty list without a start
  // value, is not reached.
  return {
    count,
    avg: count > 0 ? Math.round((stars.reduce((sum, each) => sum + each) / count) * 10) / 10 : null,
    rows: [5, 4, 3, 2, 1].map((star) => ({ stars: star, share: shareOf(star) })),
  };
}
