/**
 * Edits text for a formatting button and returns it with the selection to show next. Inline marks
 * wrap the selection and keep the same words selected, while bullets work on whole lines and leave
 * the caret at the end of the changed block.
 */
export type DetailsMark = 'bold' | 'italic' | 'underline' | 'bullet';

interface Selection {
  start: number;
  end: number;
}

const pairs = { bold: ['**', '**'], italic: ['*', '*'], underline: ['<u>', '</u>'] } as const;

/** Puts marks around the selected text, or turns the selected lines into bullets and back. */
export function applyMark(
  text: string,
  selection: Selection,
  mark: DetailsMark,
): { text: string; caret: Selection } {
  // A selection dragged backwards has its start after its end, so the two are put in order first.
  const from = Math.min(selection.start, selection.end);
  const to = Math.max(selection.start, selection.end);
  if (mark !== 'bullet') {
    const [open, close] = pairs[mark];
    // Bold over 0 to 2 of `hi` gives `**hi**` with 2 to 4 selected.
    return {
      text: text.slice(0, from) + open + text.slice(from, to) + close + text.slice(to),
      caret: { start: from + open.length, end: to + open.length },
    };
  }
  // At 0 the search is skipped, since `lastIndexOf` treats -1 as 0 and would find a line break at
  // the very start.
  const start = from === 0 ? 0 : text.lastIndexOf('\n', from - 1) + 1;
  const lineEnd = text.indexOf('\n', to);
  const end = lineEnd === -1 ? text.length : lineEnd;
  const lines = text.slice(start, end).split('\n');
  // Bullets come off only if every line has one; otherwise the missing ones are added, so `- a`
  // above `b` becomes `- a` above `- b`.
  const areBullets = lines.every((line) => line.startsWith('- '));
  const changed = lines
    .map((line) => (areBullets ? line.slice(2) : line.startsWith('- ') ? line : `- ${line}`))
    .join('\n');
  const caret = start + changed.length;
  return { text: text.slice(0, start) + changed + text.slice(end), caret: { start: caret, end: caret } };
}
