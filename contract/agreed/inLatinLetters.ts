const pairs = (list: string) => new Map(list.split(' ').map((pair) => [pair[0]!, pair.slice(1)]));

const CONSONANTS = pairs(
  'कk खkh गg घgh ङn चch छchh जj झjh ञn टt ठth डd ढdh णn तt थth दd धdh नn पp फph बb भbh मm यy रr लl ळl वv शsh षsh सs हh',
);
const VOWELS = pairs('अa आa इi ईi उu ऊu ऋri एe ऐai ऑo ओo औau');
/** They take the place of the "a" that a consonant brings along. */
const VOWEL_SIGNS = pairs('ाa िi ीi ुu ूu ृri ॅe ेe ैai ॉo ोo ौau ्');
const NASALS = pairs('ंn ँn');
const DIGITS = pairs('०0 १1 २2 ३3 ४4 ५5 ६6 ७7 ८8 ९9');
const NUKTA = '\u093C';

/**
 * Devanagari roughly as people write it in Latin letters; all else stays as it is. Between two spoken vowels, a
 * consonant's own "a" is silent: कानपुर is "kanpur".
 */
export function inLatinLetters(text: string) {
  const letters = [...text.normalize('NFD').replaceAll(NUKTA, '')];
  const isVowel = (letter = '') => VOWELS.has(letter) || !!VOWEL_SIGNS.get(letter);
  const spelled: string[] = [];
  for (let at = letters.length - 1; at >= 0; at -= 1) {
    const letter = letters[at]!;
    const [before = '', next = ''] = [letters[at - 1], letters[at + 1]];
    const consonant = CONSONANTS.get(letter);
    const isSilent =
      (CONSONANTS.has(before) || isVowel(before)) &&
      CONSONANTS.has(next) &&
      (spelled[at + 1]!.endsWith('a') || isVowel(letters[at + 2]));
    const hasOwn = CONSONANTS.has(next) || VOWELS.has(next) || NASALS.has(next);
    spelled[at] = consonant
      ? `${consonant}${hasOwn && !isSilent ? 'a' : ''}`
      : (VOWELS.get(letter) ?? VOWEL_SIGNS.get(letter) ?? NASALS.get(letter) ?? DIGITS.get(letter) ?? letter);
  }
  return spelled.join('');
}
