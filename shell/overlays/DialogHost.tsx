/*
 * Shows the store's current dialog and, on a press, closes it before running the button's handler.
 */
import { type DialogButton, useDialogStore } from '@/core/overlays/dialogs';
import { Button } from '@/kit/buttons/Button';
import { Dialog } from '@/kit/dialogs/Dialog';
import type { KitIconName } from '@/kit/icons/kitIcons';

/** Draws the app's one dialog. It goes away through its buttons alone. */
export function DialogHost() {
  const { current, close } = useDialogStore();
  if (!current) return null;
  const press = ({ onPress }: DialogButton) => {
    // The store has one current dialog, so closing after the handler could take away a dialog that
    // the handler had just opened.
    close();
    onPress?.();
  };
  return (
    <Dialog title={current.title} body={current.message}>
      {current.buttons.map((button) => (
        <Button
          key={button.label}
          title={button.label}
          variant={button.kind ?? 'primary'}
          kitIcon={button.icon as KitIconName | undefined}
          onPress={() => press(button)}
        />
      ))}
    </Dialog>
  );
}
