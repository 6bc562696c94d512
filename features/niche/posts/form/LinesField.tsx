import { useStrings } from '@/core/locale/useStrings';
import { showToast } from '@/kit/dialogs/showToast';
import { TextField } from '@/kit/fields/TextField';

import { linesOf } from '../linesOf';

interface LinesFieldProps {
  label: string;
  hint: string;
  text: string;
  onChangeText: (text: string) => void;
  maxLines: number;
  lineLength: number;
}

/** A list that is typed as a text, an entry on each line. */
export function LinesField({ label, hint, text, onChangeText, maxLines, lineLength }: LinesFieldProps) {
  const { linesFull } = useStrings().compose;
  const change = (typed: string) => {
    const kept = typed
      .split('\n', maxLines)
      .map((line) => line.slice(0, lineLength))
      .join('\n');
    if (kept.length < typed.trimEnd().length) showToast(linesFull(maxLines, lineLength));
    onChangeText(kept);
  };
  return <TextField multiline label={label} hint={hint} value={text} onChangeText={change} />;
}

/** The label for the lines of a text, less a count at its end. */
export const countedLabel = (label: (count: number) => string, text: string) =>
  label(linesOf(text).length).replace(/\s*·\s*\d+$/, '');
