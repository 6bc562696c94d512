interface Span {
  start: number;
  /** Not included. */
  end: number;
}

/** Takes a text apart so that the spans can be drawn in bold; of two that overlap, the first counts. */
export function boldSpans(text: string, spans: readonly Span[]) {
  const pieces: { text: string; bold: boolean }[] = [];
  let done = 0;
  for (const { start, end } of spans.toSorted((a, b) => a.start - b.start)) {
    if (start < done || end > text.length) continue;
    if (start > done) pieces.push({ text: text.slice(done, start), bold: false });
    pieces.push({ text: text.slice(start, end), bold: true });
    done = end;
  }
  if (done < text.length) pieces.push({ text: text.slice(done), bold: false });
  return pieces;
}
