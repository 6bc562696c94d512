/*
 * The confirming dialog for a deletion, with its state and handlers coming from the record. It
 * deletes and closes nothing itself; it just hands presses to the caller.
 */
import { fmt } from '@/core/format/fmt';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { ModalDialog } from '@/kit/dialogs/ModalDialog';

import type { DialogA04Record } from './DialogA04Record';

/**
 * Gives ModalDialog a function to call when the record brings no onCloseDialog.
 */
const nothing = () => undefined;

/** Asks before a post is deleted. */
export function DialogA04Block4(props: DialogA04Record) {
  const {
    dialogOpen = false,
    dialogBodyPart,
    onCloseDialog = nothing,
    onDeletePost,
    onKeepIt,
    buttons,
  } = props;
  const words = useStrings().convGroupFeedB.dialogA04;
  // The ?? keeps an empty string as a given title or body. The button overrides are spread last,
  // so they can replace the title, variant or onPress set before them.
  return (
    <ModalDialog
      open={dialogOpen}
      onClose={onCloseDialog}
      title={props.dialogTitle ?? words.dialogTitleDeleteThisPost}
      body={props.dialogBody ?? fmt(words.dialogBodyIts0Comments, dialogBodyPart)}
    >
      <Button
        variant="danger"
        title={words.actionDeletePost}
        onPress={onDeletePost}
        {...buttons?.onDeletePost}
      />
      <Button variant="quiet" title={words.actionKeepIt} onPress={onKeepIt} {...buttons?.onKeepIt} />
    </ModalDialog>
  );
}
