const MOST = 30;
const LEAST_CUT = 12;

/** The beginning of a description, short enough for one line of a row. */
export function shortAbout(description: string) {
  const [first = ''] = description.trim().split(/[.,;]\s/, 1);
  const letters = [...first.replace(/[.,;]$/, '')];
  if (letters.length <= MOST) return letters.join('');
  const start = letters.slice(0, MOST + 1).join('');
  const space = start.lastIndexOf(' ');
  return (space > LEAST_CUT ? start.slice(0, space) : start)
    .replace(/\s+(?:and|for|of|the|a|to|in|with|\d+)$/i, '')
    .replace(/[\s,;:-]+$/, '');
}
