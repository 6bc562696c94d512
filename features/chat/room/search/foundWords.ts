const BEFORE = 28;

/** Where a text stands in another one, whatever the case of its letters. */
export function foundAt(words: string, text: string) {
  const [low, wanted] = [words.toLowerCase(), text.toLowerCase()];
  const spans: { start: number; end: number }[] = [];
  // Letters whose small form is longer would shift every place behind them.
  if (!wanted || low.length !== words.length) return spans;
  for (let at = low.indexOf(wanted); at >= 0; at = low.indexOf(wanted, at + wanted.length))
    spans.push({ start: at, end: at + wanted.length });
  return spans;
}

/** A long message from a little before the text that was found. */
export function snippetOf(body: string, text: string) {
  const line = body.replace(/\s+/g, ' ').trim();
  const start = foundAt(line, text)[0]?.start ?? 0;
  if (start <= BEFORE * 2) return line;
  const from = line.indexOf(' ', start - BEFORE);
  return `…${line.slice(from >= 0 && from < start ? from : start)}`;
}
