/** The light mark-up in which creators write details; the details editor stores its documents in it too. */
export interface DetailsSpan {
  text: string;
  bold?: true;
  italic?: true;
  underline?: true;
}

export type DetailsBlock = { kind: 'line' | 'bullet'; spans: DetailsSpan[] } | { kind: 'gap' };

const marks = /(\*\*|\*|<u>|<\/u>)/;

/** Marks count in pairs within one line; a mark without its partner is text like any other. */
export function detailsSpans(text: string): DetailsSpan[] {
  const pieces = text.split(marks);
  const count = (mark: string) => pieces.filter((piece) => piece === mark).length;
  const even = (mark: string) => count(mark) - (count(mark) % 2);
  const underlines = Math.min(count('<u>'), count('</u>'));
  const left = new Map([
    ['**', even('**')],
    ['*', even('*')],
    ['<u>', underlines],
    ['</u>', underlines],
  ]);
  const on = { bold: false, italic: false, underline: false };
  const spans: DetailsSpan[] = [];
  for (const piece of pieces) {
    const pairs = left.get(piece);
    if (pairs) {
      left.set(piece, pairs - 1);
      if (piece === '**') on.bold = !on.bold;
      else if (piece === '*') on.italic = !on.italic;
      else on.underline = piece === '<u>';
    } else if (piece) {
      spans.push({
        text: piece,
        ...(on.bold && { bold: true }),
        ...(on.italic && { italic: true }),
        ...(on.underline && { underline: true }),
      });
    }
  }
  return spans;
}

export function parseDetails(source: string | null | undefined): DetailsBlock[] {
  const blocks: DetailsBlock[] = [];
  for (const line of (source ?? '').split(/\r\n|\r|\n/)) {
    const text = line.trim();
    const bullet = /^[-•]\s+(.*)$/.exec(text);
    if (bullet) blocks.push({ kind: 'bullet', spans: detailsSpans(bullet[1] ?? '') });
    else if (text) blocks.push({ kind: 'line', spans: detailsSpans(text) });
    else if (blocks.length && blocks.at(-1)?.kind !== 'gap') blocks.push({ kind: 'gap' });
  }
  if (blocks.at(-1)?.kind === 'gap') blocks.pop();
  return blocks;
}

/** The same text without its marks, for previews and searches. */
export const detailsPlain = (source: string | null | undefined) =>
  parseDetails(source)
    .map((block) => (block.kind === 'gap' ? '' : block.spans.map((span) => span.text).join('')))
    .join('\n')
    .trim();
