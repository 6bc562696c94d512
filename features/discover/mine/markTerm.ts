const OF_A_WORD = '\\p{L}\\p{M}\\p{N}';
const OTHER_SIGNS = new RegExp(`[^${OF_A_WORD}]`, 'gu');

/** The text in pieces: every second one is a typed word, found where a word begins. */
export function markTerm(text: string, term: string) {
  const words = term
    .normalize()
    .toLowerCase()
    .split(/\s+/)
    .map((word) => word.replace(OTHER_SIGNS, ''))
    .filter(Boolean);
  return words.length
    ? text.normalize().split(new RegExp(`(?<![${OF_A_WORD}])(${words.join('|')})`, 'iu'))
    : [text];
}
