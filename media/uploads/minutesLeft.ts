import type { RunningUpload } from './useUploadStore';

/** At the average speed so far; null while that is unknown or nothing is left. */
export function minutesLeft({ startedAt, sent, total }: RunningUpload, now: number): number | null {
  const elapsed = now - startedAt;
  if (sent <= 0 || elapsed <= 0 || total <= sent) return null;
  return Math.max(1, Math.round(((total - sent) * elapsed) / sent / 60_000));
}
