const dayEcho = /^([ \t]*day[ \t]*([0-9]+)[ \t]+of[ \t]+[0-9]+)[ \t]*·[ \t]*day[ \t]*\2[ \t]*$/gim;

/** "Day 3 of 21 · Day 3" says its day twice. */
export const dropDayEcho = (text: string) => text.replace(dayEcho, '$1');

const normalised = (text: string) =>
  text
    .toLowerCase()
    .replace(/[^\p{L}\p{N}]+/gu, ' ')
    .trim();

/** A post's words without the lines that the card above them already says. */
export function withoutRepeats(body: string, repeats: readonly (string | null | undefined)[]): string {
  const said = repeats.map((text) => normalised(text ?? '')).filter(Boolean);
  const isSaid = (line: string) => {
    const pieces = line.split('·').map(normalised).filter(Boolean);
    return pieces.length > 0 && pieces.every((piece) => said.some((text) => text.includes(piece)));
  };
  return dropDayEcho(body.trim())
    .split('\n')
    .filter((line) => !isSaid(line))
    .join('\n')
    .trim();
}
