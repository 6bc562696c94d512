import { useState } from 'react';

import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { Chip } from '@/kit/choices/Chip';
import { ChipRow } from '@/kit/choices/ChipRow';
import { RowInput } from '@/kit/fields/RowInput';
import { Stack } from '@/kit/page/Stack';
import { Sheet } from '@/kit/sheet/Sheet';

/** However it is closed, what was written is kept, unless that is nothing. */
export function NudgeTextSheet({ text, onClose }: { text: string; onClose: (text: string) => void }) {
  const { automations, common } = useStrings();
  const words = automations.atRisk;
  const [typed, setTyped] = useState(text);
  const close = () => onClose(typed.trim() || text);
  return (
    <Sheet
      open
      wide="short"
      title={words.editTitle}
      onClose={close}
      footer={<Button title={common.done} onPress={close} />}
    >
      <Stack>
        <ChipRow wrap>
          {words.presets.map(({ label, body }) => (
            <Chip
              key={label}
              variant="radio"
              label={label}
              selected={typed === body}
              onPress={() => setTyped(body)}
            />
          ))}
        </ChipRow>
        <RowInput multiline label={words.editLabel} maxLength={1000} value={typed} onChangeText={setTyped} />
      </Stack>
    </Sheet>
  );
}
