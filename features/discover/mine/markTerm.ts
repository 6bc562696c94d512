const OF_A_WORD = '\\p{L}\\p{M}\\p{N}';
const OTHER_SIGNS = new RegExp(`[^${OF_A_WORD}]`, 'gu');

const NUKTA = '\u093C';
/** Many keyboards leave out the dot under ख़, ज़ and फ़: a word is found with it and without. */
const dotsOrNot = (word: string) => word.replaceAll(NUKTA, '').replace(/[कखगजडढफ]/g, `$&${NUKTA}?`);

/** The text in pieces: every second one is a typed word, found where a word begins. */
export function markTerm(text: string, term: string) {
  const words = term
    .normalize()
    .toLowerCase()
    .split(/\s+/)
    .map((word) => word.replace(OTHER_SIGNS, ''))
    .filter(Boolean)
    .map(dotsOrNot);
  return words.length
    ? text.normalize().split(new RegExp(`(?<![${OF_A_WORD}])(${words.join('|')})`, 'iu'))
    : [text];
}
