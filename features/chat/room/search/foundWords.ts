const BEFORE = 28;

/** Where a text stands in another one, whatever the case of its letters. */
function placesOf(words: string, text: string) {
  const [low, wanted] = [words.toLowerCase(), text.toLowerCase()];
  const spans: { start: number; end: number }[] = [];
  // Letters whose small form is longer would shift every place behind them.
  if (!wanted || low.length !== words.length) return spans;
  for (let at = low.indexOf(wanted); at >= 0; at = low.indexOf(wanted, at + wanted.length))
    spans.push({ start: at, end: at + wanted.length });
  return spans;
}

const wordsIn = (text: string) => text.split(/\s+/).filter(Boolean);

/** Where a text stands in another one; where it doesn't as a whole, its single words. */
export function foundAt(words: string, text: string) {
  const whole = placesOf(words, text);
  return whole.length ? whole : wordsIn(text).flatMap((word) => placesOf(words, word));
}

/** Of several texts the one that holds the most of what was typed. */
export function bestLine([first = '', ...others]: readonly string[], text: string) {
  const held = (line: string) => wordsIn(text).filter((word) => placesOf(line, word).length).length;
  return others.reduce((best, line) => (held(line) > held(best) ? line : best), first);
}

/** A long message from a little before the text that was found. */
export function snippetOf(body: string, text: string) {
  const line = body.replace(/\s+/g, ' ').trim();
  const start = foundAt(line, text).reduce((first, place) => Math.min(first, place.start), line.length);
  if (start === line.length || start <= BEFORE * 2) return line;
  const from = line.indexOf(' ', start - BEFORE);
  return `…${line.slice(from >= 0 && from < start ? from : start)}`;
}
