/** Without case, and without the dot under ख़, ज़ and फ़, which many keyboards leave out. */
const fold = (text: string) => text.normalize('NFD').replaceAll('\u093C', '').toLowerCase();

/** Whether each typed word stands somewhere in these texts, in any order; nothing typed fits all. */
export function holdsWords(texts: readonly (string | null | undefined)[], typed: string): boolean {
  const all = fold(texts.filter(Boolean).join('\n'));
  return fold(typed)
    .split(/\s+/)
    .every((word) => all.includes(word));
}
