import { useErrorText } from '@/core/api/useErrorText';
import { Note } from '@/kit/cards/Note';

/** Why the last try failed. The next press tries again. */
export function SheetError({ error }: { error: Error | null }) {
  const errorText = useErrorText();
  return error ? <Note tone="red" kitIcon="alert" text={errorText(error)} /> : null;
}
