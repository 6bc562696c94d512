/*
 * Tells that a new phone number still waits for its code and offers to enter it now. It only
 * reports the choice: closing the dialog and the button for later both call `onClose`, and neither
 * drops the change.
 */
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { ModalDialog } from '@/kit/dialogs/ModalDialog';

import { useWrittenPhone } from './useWrittenPhone';

interface PhoneChangeDialogProps {
  open: boolean;
  /** The new number, as it is stored. */
  phone: string | null;
  onClose: () => void;
  onEnter: () => void;
}

/** A new phone number still waits for its code. */
export function PhoneChangeDialog({ open, phone, onClose, onEnter }: PhoneChangeDialogProps) {
  const { addPhone } = useStrings();
  return (
    <ModalDialog
      open={open}
      icon="phone"
      title={addPhone.changeTitle}
      body={addPhone.changeWaits(useWrittenPhone(phone))}
      onClose={onClose}
    >
      <Button title={addPhone.enterCode} onPress={onEnter} />
      <Button variant="quiet" title={addPhone.later} onPress={onClose} />
    </ModalDialog>
  );
}
