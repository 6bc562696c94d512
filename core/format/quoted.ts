const MOST = 160;

/** What somebody wrote, for a question about it: as much as one needs to know it again. */
export function quoted(text: string) {
  const words = text.trim();
  return `“${words.slice(0, MOST)}${words.length > MOST ? '…' : ''}”`;
}
