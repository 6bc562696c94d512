const NUKTA = '\u093C';

/** For looking texts up: without case, and without the dot under ख़, ज़ and फ़, which many keyboards leave out. */
export const foldText = (text: string) => text.normalize('NFD').replaceAll(NUKTA, '').toLowerCase();

const BARE = 'कखगजडढफ';
/** Some keyboards write each of them and its dot as one sign: these stand in the same order. */
const dotted = (letter: string) => String.fromCharCode(0x0958 + BARE.indexOf(letter));

/** गंदा is गन्दा, too, and गाँव is गांव. */
export const NASAL = /[ङञणनम]्(?=[क-म])|[ंँ]/g;

/** The same for a search that must tell where something stands: matches the word however its dots are written. */
export const dotsOrNot = (word: string) =>
  word
    .normalize()
    .replaceAll(NUKTA, '')
    .replace(NASAL, '(?:[ंँ]|[ङञणनम]्)')
    .replace(/[कखगजडढफ]/g, (letter) => `(?:${letter}${NUKTA}?|${dotted(letter)})`);
