import { foldText } from './foldText';
import { inLatinLetters } from './inLatinLetters';

const spokenAs = (word: string) =>
  // सिंह is Singh.
  inLatinLetters(foldText(word).replace(/ंह$/, 'ंघ'))
    .replace(/ph/g, 'f')
    .replace(/x/g, 'ks')
    .replace(/c(?!h)/g, 'k')
    .replace(/er(?=[^aeiou])/g, 'ar')
    .replace(/n(?=[bpm])/g, 'm')
    .replace(/ao$/, 'av')
    .replace(/ee|ea|y/g, 'i')
    .replace(/oo/g, 'u')
    .replace(/au|ou|ow(?=[^aeiou])/g, 'o')
    // Shah keeps the one that is heard.
    .replace(/(?<=[^aeiou])h|(?<=....)h/g, '')
    .replace(/w/g, 'v')
    .replace(/z/g, 'j')
    .replace(/(.)\1+/g, '$1');

const consonantsOf = (sound: string) => sound[0] + sound.slice(1).replace(/[aeiou]/g, '');

function areAlike(...spoken: [string, string]) {
  const [one, other] = spoken.map((word) => word.replace(/(?<=...)a$/, '')) as [string, string];
  if (one.length < 3) return false;
  return one === other || (one.length > 4 && consonantsOf(one) === consonantsOf(other));
}

/** Whether two words may be the same one, written by ear: योग and "yoga", "running" and "runing". */
export const soundsLike = (typed: string, word: string) => areAlike(spokenAs(typed), spokenAs(word));

const isHindi = (text: string) => /[\u0900-\u097F]/.test(text);

/** Where a text has this word, or one that begins with it, in the letters of the other language: "sunita" is सुनीता. */
export function heardAt(text: string, typed: string) {
  const inHindi = isHindi(typed);
  const begins = spokenAs(typed);
  if (begins.length < 3 || (!inHindi && !isHindi(text))) return -1;
  for (const { 0: word, index } of text.matchAll(/[\p{L}\p{M}]+/gu)) {
    if (isHindi(word) === inHindi) continue;
    const spoken = spokenAs(word);
    if (spoken.startsWith(begins) || areAlike(begins, spoken)) return index;
  }
  return -1;
}
