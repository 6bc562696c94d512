import { useState } from 'react';
import { View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { useKeptForm } from '@/features/posts/writing/useKeptForm';
import { Button } from '@/kit/buttons/Button';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';
import { RowInput } from '@/kit/fields/RowInput';
import { useLeaveGuard } from '@/kit/layout/useLeaveGuard';
import { Sheet } from '@/kit/sheet/Sheet';

interface NotesSheetProps {
  open: boolean;
  onClose: () => void;
  dealId: string;
  value: string;
  busy: boolean;
  /** `opened`: what the notes were written on top of. */
  onSave: (notes: string, opened: string) => void;
}

/** The creator's own notes on a deal. Mounted anew at each opening, so that it never writes old notes back. */
export function NotesSheet({ open, onClose, dealId, value, busy, onSave }: NotesSheetProps) {
  const words = useStrings().work.brandDeals;
  const [notes, setNotes] = useState(value);
  const [opened, setOpened] = useState(value);
  const guard = useLeaveGuard(notes);
  // Written while the phone shows the brand's mail.
  useKeptForm(`deal-notes.${dealId}`, { notes, opened }, (kept) => {
    setNotes(kept.notes);
    setOpened(kept.opened);
  });
  return (
    <Sheet open={open} title={words.notes} subtitle={words.notesSub} onClose={() => guard.leave(onClose)}>
      <View style={{ gap: 12 }}>
        <FormCard>
          <FormRow focus label={words.notes}>
            <RowInput
              multiline
              aria-label={words.notes}
              placeholder={words.noNotes}
              value={notes}
              onChangeText={setNotes}
              maxLength={3000}
            />
          </FormRow>
        </FormCard>
        <Button title={words.saveNotes} loading={busy} onPress={() => onSave(notes, opened)} />
      </View>
    </Sheet>
  );
}
