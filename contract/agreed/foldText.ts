const NUKTA = '\u093C';

/** For looking texts up: without case, and without the dot under ख़, ज़ and फ़, which many keyboards leave out. */
export const foldText = (text: string) => text.normalize('NFD').replaceAll(NUKTA, '').toLowerCase();

/** The same for a search that must tell where something stands: matches the word with its dots and without. */
export const dotsOrNot = (word: string) => word.replaceAll(NUKTA, '').replace(/[कखगजडढफ]/g, `$&${NUKTA}?`);
