import { useState } from 'react';

import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { ToolChips } from '@/kit/choices/ToolChips';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';
import { RowInput } from '@/kit/fields/RowInput';
import { Stack } from '@/kit/page/Stack';
import { Sheet } from '@/kit/sheet/Sheet';

const LEAST = 3;

interface ReasonSheetProps {
  title: string;
  message: string;
  confirmLabel: string;
  busy: boolean;
  onClose: () => void;
  onConfirm: (reason: string) => void;
  /** Ready ones to choose from. */
  presets?: readonly string[];
}

/** Asks why, before money is let go. Open for as long as it is drawn. */
export function ReasonSheet(props: ReasonSheetProps) {
  const { title, message, confirmLabel, busy, onClose, onConfirm, presets = [] } = props;
  const words = useStrings().batches;
  const [reason, setReason] = useState('');
  const isShort = reason.trim().length < LEAST;
  return (
    <Sheet
      open
      title={title}
      subtitle={message}
      onClose={onClose}
      footer={
        <Button
          variant="danger"
          title={confirmLabel}
          loading={busy}
          disabled={isShort}
          whyNot={isShort ? words.needReason : undefined}
          onPress={() => onConfirm(reason.trim())}
        />
      }
    >
      <Stack>
        {presets.length > 0 ? (
          <ToolChips
            variant="radio"
            options={presets.map((label) => ({ key: label, label }))}
            isOn={(key) => key === reason}
            onPick={setReason}
          />
        ) : null}
        <FormCard footer={words.reasonHint}>
          <FormRow label={words.reasonLabel}>
            <RowInput
              autoFocus
              aria-label={words.reasonLabel}
              placeholder={words.reasonPlaceholder}
              value={reason}
              onChangeText={setReason}
              maxLength={300}
            />
          </FormRow>
        </FormCard>
      </Stack>
    </Sheet>
  );
}
