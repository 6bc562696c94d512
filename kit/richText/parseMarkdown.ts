import { isWebAddress } from '@/device/links/isWebAddress';

/**
 * The markdown that the app reads: #, -, *, 1., > at the start of a line; **bold**, *italic*, `code`, [links](…); and
 * code of several lines between two lines of ```.
 */
export interface MarkdownSpan {
  text: string;
  bold?: true;
  italic?: true;
  code?: true;
  href?: string;
}

export type MarkdownBlock =
  | { kind: 'heading'; level: number; spans: MarkdownSpan[] }
  | { kind: 'bullet'; marker: string; spans: MarkdownSpan[] }
  | { kind: 'quote' | 'paragraph'; spans: MarkdownSpan[] };

/** A star between two numbers, or with a blank on both sides, multiplies them. */
const inline =
  /(`[^`]{1,500}`|\[[^\]]{1,500}\]\([^\s)]{1,2000}\)|https?:\/\/[^\s<>]{1,2000}|\*\*|(?<![\w)])\*(?=\S)|(?<=\S)\*(?![\w(]))/;
const link = /^\[(.+)\]\((.+)\)$/s;

function plainSpan(piece: string): MarkdownSpan {
  if (/^`[^`]+`$/.test(piece)) return { text: piece.slice(1, -1), code: true };
  const [, label = '', address = ''] = link.exec(piece) ?? [];
  if (label) return isWebAddress(address) ? { text: label, href: address } : { text: label };
  if (!isWebAddress(piece)) return { text: piece };
  return { text: piece, href: piece };
}

/** A star mark counts in pairs; one without a partner is text. */
export function markdownSpans(text: string): MarkdownSpan[] {
  const pieces = text.split(inline).flatMap((piece) => {
    // The full stop after a written-out address ends the sentence, not the address.
    const tail = /^https?:/i.test(piece) ? (/[.,;:!?।)'"]+$/.exec(piece)?.[0] ?? '') : '';
    return tail ? [piece.slice(0, -tail.length), tail] : [piece];
  });
  const even = (mark: string) => Math.floor(pieces.filter((piece) => piece === mark).length / 2) * 2;
  const left = { '**': even('**'), '*': even('*') };
  const on = { '**': false, '*': false };
  const spans: MarkdownSpan[] = [];
  for (const piece of pieces) {
    if ((piece === '**' || piece === '*') && left[piece]) {
      left[piece]--;
      on[piece] = !on[piece];
    } else if (piece) {
      spans.push({ ...plainSpan(piece), ...(on['**'] && { bold: true }), ...(on['*'] && { italic: true }) });
    }
  }
  return spans;
}

function blockOf(line: string): MarkdownBlock {
  const heading = /^(#{1,6})\s+(.*?)\s*#*$/.exec(line);
  if (heading)
    return { kind: 'heading', level: heading[1]?.length ?? 1, spans: markdownSpans(heading[2] ?? '') };
  const bullet = /^([-*•]|\d{1,3}[.)])\s+(.*)$/.exec(line);
  if (bullet) {
    const marker = /^\d/.test(bullet[1] ?? '') ? (bullet[1] ?? '') : '•';
    return { kind: 'bullet', marker, spans: markdownSpans(bullet[2] ?? '') };
  }
  const quote = /^>\s?(.*)$/.exec(line);
  if (quote) return { kind: 'quote', spans: markdownSpans(quote[1] ?? '') };
  return { kind: 'paragraph', spans: markdownSpans(line) };
}

/** Alone, or with the name of a language. */
const fence = /^```\s*[\w+#.-]*$/;

/** Each line is a block; the lines of one quote, one paragraph or one piece of code stay together. */
export function parseMarkdown(source: string): MarkdownBlock[] {
  const blocks: MarkdownBlock[] = [];
  const lines = source.split(/\r\n|\r|\n/);
  let isNew = true;
  for (let at = 0; at < lines.length; at++) {
    const text = lines[at]!.trim();
    const end = fence.test(text) ? lines.findIndex((line, place) => place > at && line.trim() === '```') : -1;
    if (end > 0) {
      blocks.push({ kind: 'paragraph', spans: [{ text: lines.slice(at + 1, end).join('\n'), code: true }] });
      at = end;
      isNew = true;
      continue;
    }
    if (text) {
      const block = blockOf(text);
      const last = blocks.at(-1);
      const continues =
        !isNew && last?.kind === block.kind && (block.kind === 'quote' || block.kind === 'paragraph');
      if (continues) last.spans.push({ text: '\n' }, ...block.spans);
      else blocks.push(block);
    }
    isNew = !text;
  }
  return blocks;
}
