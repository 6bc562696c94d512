import { useState } from 'react';

import type { WorkRequest } from '@/contract/workRequests';
import { useStrings } from '@/core/locale/useStrings';
import { useKeptForm } from '@/features/posts/writing/useKeptForm';
import { FormCard } from '@/kit/fields/FormCard';
import { RowInput } from '@/kit/fields/RowInput';
import { useLeaveGuard } from '@/kit/layout/useLeaveGuard';
import { Sheet } from '@/kit/sheet/Sheet';

import { SheetFoot } from './SheetFoot';

interface CorrectSheetProps {
  open: boolean;
  onClose: () => void;
  r: WorkRequest;
  first: string;
  busy: boolean;
  error: Error | null;
  /** Answers whether it was sent. */
  onSend: (text: string) => Promise<boolean>;
}

/** Puts right what was asked for, such as the name on a cake. What stood there stays readable. */
export function CorrectSheet({ open, onClose, r, first, busy, error, onSend }: CorrectSheetProps) {
  const { memberPage: words } = useStrings().work;
  const [text, setText] = useState('');
  useLeaveGuard(text);
  useKeptForm(`correct.${r.id}`, { text }, (kept) => setText(kept.text));
  const send = async () => {
    if (await onSend(text.trim())) setText('');
  };
  return (
    <Sheet
      open={open}
      onClose={onClose}
      title={words.correct}
      subtitle={words.correctSub(first)}
      footer={
        <SheetFoot
          error={error}
          title={words.send}
          loading={busy}
          disabled={!text.trim()}
          onPress={() => void send()}
        />
      }
    >
      <FormCard>
        <RowInput multiline label={words.whatIsRight} value={text} onChangeText={setText} maxLength={2000} />
      </FormCard>
    </Sheet>
  );
}
