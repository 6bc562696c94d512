import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { Note } from '@/kit/cards/Note';

// What a batch waits for, each with the button that does it.

interface DraftNoteProps {
  /** Some were let in before, and go on. */
  hasMembers: boolean;
  onFinish: () => void;
}

export function DraftNote({ hasMembers, onFinish }: DraftNoteProps) {
  const words = useStrings().batches.run;
  return (
    <Note
      kitIcon="edit"
      tone="gold"
      title={hasMembers ? undefined : words.draftTitle}
      text={words.draftBody}
      action={<Button variant="mini" full={false} title={words.finish} onPress={onFinish} />}
    />
  );
}

export function LinkMissingNote({ onAdd }: { onAdd: () => void }) {
  const words = useStrings().batches.run;
  return (
    <Note
      kitIcon="link"
      tone="gold"
      title={words.linkTitle}
      text={words.linkBody}
      action={<Button variant="mini" full={false} title={words.addLink} onPress={onAdd} />}
    />
  );
}
