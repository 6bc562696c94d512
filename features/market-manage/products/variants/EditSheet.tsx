/*
 * Frames the fields of one edited thing in a sheet, with a done button and, where `onRemove` is
 * given, a remove button before it.
 */
import type { ReactNode } from 'react';

import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { ButtonRow } from '@/kit/buttons/ButtonRow';
import { FormCard } from '@/kit/fields/FormCard';
import { Sheet } from '@/kit/sheet/Sheet';

export interface SheetState {
  open: boolean;
  onClose: () => void;
}

interface EditSheetProps extends SheetState {
  title: string;
  /**
   * Does not close the sheet: the caller does so once it accepts what was typed.
   */
  onDone: () => void;
  onRemove?: () => void;
  children: ReactNode;
}

export function EditSheet({ onDone, onRemove, children, ...sheet }: EditSheetProps) {
  const words = useStrings().variants;
  const remove = () => {
    // The sheet goes first, as `onRemove` may open a confirmation of its own.
    sheet.onClose();
    onRemove?.();
  };
  return (
    <Sheet
      {...sheet}
      footer={
        <ButtonRow>
          {onRemove ? <Button variant="secondary" title={words.remove} onPress={remove} /> : null}
          <Button title={words.done} onPress={onDone} />
        </ButtonRow>
      }
    >
      <FormCard>{children}</FormCard>
    </Sheet>
  );
}
