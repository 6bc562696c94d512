import type { CaptionLine } from '@/contract/reels';

const SHORTEST = 0.2;

/** The line that is said at a moment and the word it has reached, as "line:word"; empty between lines. */
export function captionPlace(lines: readonly CaptionLine[], at: number) {
  const index = lines.findIndex(({ start, end }) => start <= at && at < end);
  const line = lines[index];
  if (!line) return '';
  const words = line.text.split(' ').length;
  const length = Math.max(SHORTEST, line.end - line.start);
  return `${index}:${Math.min(words - 1, Math.floor(((at - line.start) / length) * words))}`;
}
