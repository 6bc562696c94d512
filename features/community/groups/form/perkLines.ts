/** The perks of a paid group from the text of their field: one to a line, without bullets. */
export const perkLines = (text: string) =>
  text
    .split('\n')
    .map((line) => line.replace(/^\s*[-•*]\s+/, '').trim())
    .filter(Boolean)
    .slice(0, 8);
