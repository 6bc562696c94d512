const STOP = new Set(
  (
    'the and for you your with this that from have will are was were has had not but all can our out get just ' +
    "into them they then than what when who how why its it’s it's join here there my me a an of to in on at is be so"
  ).split(' '),
);

/** Hindi words end in vowel signs, which are marks: without its last one a word is found nowhere. */
const clean = (word: string) => word.replace(/^[^\p{L}\p{N}%₹]+/u, '').replace(/[^\p{L}\p{M}\p{N}%]+$/u, '');
/** What stands on either side of an emoji or a dash is no phrase. */
const BETWEEN = /[,;:.!?‼⁉…।()"“”\p{So}]+|(?<=\s)(?:and|[^\p{L}\p{N}%₹\s]+)(?=\s)/iu;
const isStop = (word: string) => STOP.has(word.toLowerCase());
const isKeyword = (word: string) => word.length >= 4 && !isStop(word);
const hasNumber = (word: string) => /\p{N}/u.test(word);
const CAPITALISED = /^\p{Lu}\p{Ll}+$/u;

const MOST = 4;
const WHOLE = 4;

/** The words of a clause without the stop words at its ends. */
function core(words: string[]) {
  const from = words.findIndex((word) => !isStop(word));
  return from < 0 ? [] : words.slice(from, words.findLastIndex((word) => !isStop(word)) + 1);
}

function phrasesIn(words: string[]): string[] {
  const at = words.findIndex(hasNumber);
  if (at >= 0) {
    const next = words[at + 1];
    const joined = next && !hasNumber(next) && !isStop(next) ? `${words[at]} ${next}` : words[at]!;
    return [...words.slice(0, at).filter(isKeyword), joined, ...words.slice(at + 2).filter(isKeyword)];
  }
  if (words.length > WHOLE) return words.filter(isKeyword);
  return words.length > 1 || isKeyword(words[0]!) ? [words.join(' ')] : [];
}

/** Up to four phrases of a post that may be worth watching for. */
export function phraseChips(text: string | null | undefined): string[] {
  const held: string[] = [];
  for (const sentence of (text ?? '').split(/(?<=[.!?])\s+|[\r\n]+/)) {
    let isFirst = true;
    for (const clause of sentence.split(BETWEEN)) {
      const words = clause.split(/\s+/).map(clean).filter(Boolean);
      if (!words.length) continue;
      // A capital that only begins the sentence is none of the phrase's own.
      if (isFirst && CAPITALISED.test(words[0]!)) words[0] = words[0]!.toLowerCase();
      isFirst = false;
      const kept = core(words);
      for (const phrase of kept.length ? phrasesIn(kept) : []) {
        const isHeld = held.some((other) => other.toLowerCase() === phrase.toLowerCase());
        if (held.length < MOST && !isHeld) held.push(phrase);
      }
    }
  }
  return held;
}
