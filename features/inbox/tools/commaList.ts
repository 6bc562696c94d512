/** What was typed with commas between, trimmed and without empty pieces. */
export const commaList = (text: string) =>
  text
    .split(',')
    .map((piece) => piece.trim())
    .filter(Boolean);
