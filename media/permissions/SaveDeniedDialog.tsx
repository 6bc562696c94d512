/*
 * Draws the dialog for a picture that could not be saved because of a missing permission. Each
 * button goes through `thenDo`, which clears the store's `saveDenied` and so removes the dialog.
 */
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { Dialog } from '@/kit/dialogs/Dialog';

import { openAppSettings } from './askPermission';
import { type SaveDeniedOptions, usePermissionStore } from './permissionStore';

/** Closes the dialog before it acts: what follows may open a window of its own. */
const thenDo = (act?: () => void) => () => {
  usePermissionStore.setState({ saveDenied: null });
  act?.();
};

/**
 * Without `instead` two buttons remain: the settings and the plain refusal, whose `thenDo()` has
 * no action and just closes.
 */
export function SaveDeniedDialog({ instead }: SaveDeniedOptions) {
  const { perm } = useStrings().states;
  return (
    <Dialog title={perm.save.title} body={perm.save.body}>
      <Button title={perm.openSettings} onPress={thenDo(openAppSettings)} />
      {instead ? (
        <Button title={instead.label} variant="secondary" onPress={thenDo(instead.onPress)} />
      ) : null}
      <Button title={perm.notNow} variant="quiet" onPress={thenDo()} />
    </Dialog>
  );
}
