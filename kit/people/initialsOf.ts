/** The first letter of a word with what belongs to it: the vowel signs and joined consonants of Devanagari. */
const letter = /[\p{L}\p{N}](?:\u094D\p{L}|(?!\u094D)\p{M})*/u;

/** The letters of a name on a disc without a photo: those of its first two words. In Hindi, two would read as a word. */
export function initialsOf(name: string | null | undefined): string {
  const words = (name ?? '').trim().split(/\s+/);
  const letters = words.flatMap((word) => letter.exec(word)?.[0] ?? []).slice(0, 2);
  const [first = [...(words[0] ?? '')][0] ?? '?'] = letters;
  const both = letters.join('');
  return (/^[0-9A-Za-z\u00C0-\u024F]{2}$/.test(both) ? both : first).toUpperCase();
}
