import { useStrings } from '@/core/locale/useStrings';
import { Note } from '@/kit/cards/Note';

/** Tells the team that the platform has taken an item off its lists, and why. */
export function UnlistedNote({ unlisted }: { unlisted?: { reason: string } | null }) {
  const words = useStrings().unlisted;
  return unlisted ? (
    <Note icon="eye-off" tone="red" title={words.line(unlisted.reason)} text={words.meaning} />
  ) : null;
}
