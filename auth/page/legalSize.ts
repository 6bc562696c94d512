const MOST = 12.5;
const LEAST = 11;

/** The font size at which a sentence of so many letters fits one line of the window. */
export function legalSize(letters: number, windowWidth: number) {
  const width = Math.min(windowWidth, 600) - 16;
  const size = Math.floor((width / (letters * 0.515)) * 4) / 4;
  return Math.max(LEAST, Math.min(MOST, size));
}
