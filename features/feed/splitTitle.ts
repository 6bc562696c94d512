const LONGEST_TITLE = 80;

/** A short first line with more below it is the post's title. */
export function splitTitle(text: string): { title: string | null; text: string } {
  const lineEnd = text.indexOf('\n');
  const title = text.slice(0, Math.max(0, lineEnd)).trim();
  const rest = text.slice(lineEnd + 1).trim();
  return title && title.length <= LONGEST_TITLE && rest ? { title, text: rest } : { title: null, text };
}
