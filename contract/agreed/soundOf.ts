import { foldText } from './foldText';

const table = (pairs: string) =>
  new Map(pairs.split(' ').map((pair) => [pair[0]!, pair.slice(1)] as [string, string]));

const CONSONANTS = table(
  'कk खk गg घg चc छc जj झj टt ठt डd ढd तt थt दd धd पp फf बb भb मm यy रr लl वv शs षs सs हh णn नn ञn ङn',
);
const VOWELS = table('अa आa इi ईi उu ऊu ऋri एe ऐai ऑo ओo औau ाa िi ीi ुu ूu ृri ेe ैai ॉo ोo ौau ंn ँn ्');

/** Hindi in Latin letters: a consonant before another one is spoken with a short "a". */
const inLatin = (word: string) =>
  [...word]
    .map((letter, at, all) => {
      const consonant = CONSONANTS.get(letter);
      if (!consonant) return VOWELS.get(letter) ?? letter;
      return consonant + (CONSONANTS.has(all[at + 1] ?? '') ? 'a' : '');
    })
    .join('');

const spokenAs = (word: string) =>
  inLatin(foldText(word))
    .replace(/ph/g, 'f')
    .replace(/c(?!h)/g, 'k')
    .replace(/(?<=.)h/g, '')
    .replace(/ee|ea|y/g, 'i')
    .replace(/oo/g, 'u')
    .replace(/au|ou/g, 'o')
    .replace(/w/g, 'v')
    .replace(/z/g, 'j')
    .replace(/(.)\1+/g, '$1');

/** How a word sounds, much the same for योग and "yoga", "running" and "runing". */
const soundOf = (word: string) => spokenAs(word).replace(/(?<=...)a$/, '');

const consonantsOf = (sound: string) => sound[0] + sound.slice(1).replace(/[aeiou]/g, '');

/** Whether two words may be the same one, written by ear. */
export function soundsLike(typed: string, word: string) {
  const [one, other] = [soundOf(typed), soundOf(word)];
  if (one.length < 3) return false;
  return one === other || (one.length > 4 && consonantsOf(one) === consonantsOf(other));
}

const isHindi = (text: string) => /[\u0900-\u097F]/.test(text);

/** Where a text has this word, or one that begins with it, in the letters of the other language: "sunita" is सुनीता. */
export function heardAt(text: string, typed: string) {
  const inHindi = isHindi(typed);
  const begins = spokenAs(typed);
  if (begins.length < 3 || (!inHindi && !isHindi(text))) return -1;
  for (const { 0: word, index } of text.matchAll(/[\p{L}\p{M}]+/gu))
    if (isHindi(word) !== inHindi && (soundsLike(typed, word) || spokenAs(word).startsWith(begins)))
      return index;
  return -1;
}
