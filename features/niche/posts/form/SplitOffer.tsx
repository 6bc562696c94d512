import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { Note } from '@/kit/cards/Note';

import { draftFrom, shouldAskShape } from './postShape';

interface SplitOfferProps {
  text: string;
  maxLines: number;
  onSplit: (title: string, lines: string[]) => void;
}

/** For a whole recipe or trip that was pasted into one field of a form without a title. */
export function SplitOffer({ text, maxLines, onSplit }: SplitOfferProps) {
  const words = useStrings().compose.shape;
  if (!shouldAskShape(text)) return null;
  const { title, rest } = draftFrom(text);
  if (!rest.length || rest.length > maxLines) return null;
  return (
    <Note
      text={words.ask}
      action={<Button variant="mini" full={false} title={words.split} onPress={() => onSplit(title, rest)} />}
    />
  );
}
