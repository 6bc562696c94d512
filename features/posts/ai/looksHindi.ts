/** Whether more than two fifths of the letters of a text are Devanagari. Vowel signs are no letters. */
export function looksHindi(text: string) {
  const letters = text.replace(/\P{L}/gu, '');
  const devanagari = letters.replace(/[^\u0900-\u097F]/g, '');
  return letters !== '' && devanagari.length / letters.length > 0.4;
}
