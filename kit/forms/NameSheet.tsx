import { useState } from 'react';

import { Button } from '../buttons/Button';
import { FormCard } from '../fields/FormCard';
import { FormRow } from '../fields/FormRow';
import { RowInput } from '../fields/RowInput';
import { Sheet } from '../sheet/Sheet';

interface NameSheetProps {
  title: string;
  label: string;
  name: string;
  saveLabel: string;
  /** Says why an empty one is not saved. */
  whyEmpty: string;
  busy?: boolean;
  onSave: (name: string) => void;
  onClose: () => void;
}

/** Puts one name right. Open for as long as it is drawn. */
export function NameSheet({
  title,
  label,
  name,
  saveLabel,
  whyEmpty,
  busy,
  onSave,
  onClose,
}: NameSheetProps) {
  const [typed, setTyped] = useState(name);
  const wanted = typed.trim();
  return (
    <Sheet
      open
      title={title}
      onClose={onClose}
      footer={
        <Button
          send
          title={saveLabel}
          loading={busy}
          whyNot={!wanted && whyEmpty}
          onPress={() => (wanted === name ? onClose() : onSave(wanted))}
        />
      }
    >
      <FormCard>
        <FormRow label={label}>
          <RowInput autoFocus aria-label={label} value={typed} onChangeText={setTyped} maxLength={60} />
        </FormRow>
      </FormCard>
    </Sheet>
  );
}
