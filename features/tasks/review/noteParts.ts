export interface NotePart {
  code: boolean;
  text: string;
}

const FENCE = /```[\w-]*(?:\r?\n)?([\s\S]*?)```/g;

/** A note's words and its blocks of code, in order. */
export function splitCode(text: string): NotePart[] {
  const parts: NotePart[] = [];
  let end = 0;
  for (const block of text.matchAll(FENCE)) {
    parts.push({ code: false, text: text.slice(end, block.index).trim() });
    parts.push({ code: true, text: block[1]!.replace(/\r?\n$/, '') });
    end = block.index + block[0].length;
  }
  parts.push({ code: false, text: text.slice(end).trim() });
  return parts.filter((part) => part.text);
}

/** Words and pieces of inline code, in order. */
export const inlineParts = (text: string): NotePart[] =>
  text
    .split(/(`[^`]+`)/)
    .filter(Boolean)
    .map((piece) =>
      /^`[^`]+`$/.test(piece) ? { code: true, text: piece.slice(1, -1) } : { code: false, text: piece },
    );

/** The moment of a note: "1:23". */
export const timelineClock = (ms: number) => {
  const seconds = Math.max(0, Math.round(ms / 1000));
  return `${Math.floor(seconds / 60)}:${String(seconds % 60).padStart(2, '0')}`;
};
