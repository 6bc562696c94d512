/*
 * The confirming dialog for hiding a member's posts; the caller holds the open state and does the
 * hiding.
 */
import { fmt } from '@/core/format/fmt';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { ModalDialog } from '@/kit/dialogs/ModalDialog';

import type { DialogA15Record } from './DialogA15Record';

const nothing = () => undefined;

/** Asks before a member's posts are hidden. */
export function DialogA15Block4(props: DialogA15Record) {
  // The body has no fallback here, and the confirming button's label is empty unless the caller
  // names it.
  const { dialogOpen = false, dialogTitlePart, dialogBody, hideHisPosts = '', buttons } = props;
  const { onCloseDialog = nothing, onHideHisPosts, onCancel } = props;
  const words = useStrings().convGroupFeedB.dialogA15;
  // Overrides in buttons come after the defaults and win, onPress included.
  return (
    <ModalDialog
      open={dialogOpen}
      onClose={onCloseDialog}
      title={fmt(words.dialogTitleHide0SPosts, dialogTitlePart)}
      body={dialogBody}
    >
      <Button title={hideHisPosts} onPress={onHideHisPosts} {...buttons?.onHideHisPosts} />
      <Button variant="quiet" title={words.actionCancel} onPress={onCancel} {...buttons?.onCancel} />
    </ModalDialog>
  );
}
