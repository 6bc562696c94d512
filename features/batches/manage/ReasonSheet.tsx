/*
 * A sheet that keeps its confirm button blocked until there is a reason to hand to `onConfirm`. A
 * picked chip and the typed text share one state, `reason`, so a chip can be edited further and
 * the length check covers both. The last chip picked is also kept apart, to fall back on once the
 * text has become too short.
 */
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
  /** Stands in for a reason that is missing or too short; without it the button waits for one. */
  otherwise?: string;
}

/** Asks why, before money is let go. Open for as long as it is drawn. */
export function ReasonSheet(props: ReasonSheetProps) {
  const { title, message, confirmLabel, busy, onClose, onConfirm, presets = [], otherwise } = props;
  const words = useStrings().batches;
  const [reason, setReason] = useState('');
  const [preset, setPreset] = useState<string>();
  // Spaces around the text do not count: " ok " has two characters and is still short.
  const isShort = reason.trim().length < LEAST;
  // Set while the text is short and `otherwise` is given. With the chip "Moved away" picked and
  // the text then cut to "Mo", "Moved away" is sent; with no chip picked, `otherwise` is. From
  // three characters on this is undefined and the typed text goes out.
  const instead = isShort && otherwise ? (preset ?? otherwise) : undefined;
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
          whyNot={isShort && !instead && words.needReason}
          onPress={() => onConfirm(instead ?? reason.trim())}
        />
      }
    >
      <Stack>
        {presets.length > 0 ? (
          <ToolChips
            variant="radio"
            options={presets.map((label) => ({ key: label, label }))}
            isOn={(key) => key === reason}
            onPick={(key) => {
              // Both are set: `reason` fills the input and lights the chip, `preset` outlives
              // later edits of the text.
              setPreset(key);
              setReason(key);
            }}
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
