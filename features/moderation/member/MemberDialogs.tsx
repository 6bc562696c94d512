/*
 * Holds the questions that the team is asked before it warns, removes or bans a member, or takes a
 * decision back. Each dialog draws its words and calls the handlers it was given; sending and
 * errors are left to the caller. None takes an `open` prop: a dialog is there for as long as the
 * caller draws it. Only the warning keeps state, namely the text being written.
 */
import { useState } from 'react';

import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { Dialog } from '@/kit/dialogs/Dialog';
import { DialogBold } from '@/kit/dialogs/DialogBold';
import { ModalDialog } from '@/kit/dialogs/ModalDialog';
import { TextField } from '@/kit/fields/TextField';

interface WarnDialogProps {
  name: string;
  /**
   * Read once, when the dialog appears; a later change doesn't replace what is being typed.
   */
  initial: string;
  /**
   * Gets the text as it was typed, untrimmed and perhaps empty. For an empty one useMemberActs
   * sends its standard words.
   */
  onSend: (text: string) => void;
  onCancel: () => void;
}

/** What a warning says. */
export function WarnDialog({ name, initial, onSend, onCancel }: WarnDialogProps) {
  const words = useStrings().manageTab.held;
  const [text, setText] = useState(initial);
  return (
    <Dialog title={words.warnTitle(name)} body={words.warnBody}>
      <TextField
        multiline
        // The platform takes no more.
        maxLength={500}
        aria-label={words.warnTitle(name)}
        value={text}
        onChangeText={setText}
      />
      <Button title={words.sendWarning} onPress={() => onSend(text)} />
      <Button variant="quiet" title={words.cancel} onPress={onCancel} />
    </Dialog>
  );
}

interface RemoveMemberDialogProps {
  name: string;
  communityName: string;
  onRemove: () => void;
  onCancel: () => void;
}

/** Whether to take somebody out: their plans end with it. */
export function RemoveMemberDialog({ name, communityName, onRemove, onCancel }: RemoveMemberDialogProps) {
  const { members, p17Members } = useStrings();
  // The words for the button take a number, and one member is meant here, hence `yes(1)`.
  const { select } = p17Members;
  // Closing the dialog in another way counts as keeping the member.
  return (
    <ModalDialog open title={members.removeTitle(name)} body={select.body(communityName)} onClose={onCancel}>
      <Button variant="danger" title={select.yes(1)} onPress={onRemove} />
      <Button variant="quiet" title={members.keep} onPress={onCancel} />
    </ModalDialog>
  );
}

interface BanDialogProps {
  name: string;
  onBan: () => void;
  /**
   * Lets the team settle for a removal without going back to the sheet.
   */
  onRemove: () => void;
  onCancel: () => void;
}

/** Whether to ban somebody, or only to remove them. */
export function BanDialog({ name, onBan, onRemove, onCancel }: BanDialogProps) {
  const words = useStrings().manageTab.held;
  // Bars in the text mark the bold runs, so that after the split the odd places are bold: “a|b|c”
  // gives a plain a, a bold b and a plain c. A text that starts with a bar works too, as its first
  // run is then empty.
  const body = words.banBody
    .split('|')
    .map((run, at) => (at % 2 ? <DialogBold key={at}>{run}</DialogBold> : run));
  return (
    <Dialog title={words.banTitle(name)} body={body}>
      <Button variant="danger" title={words.banYes(name)} onPress={onBan} />
      <Button variant="secondary" title={words.justRemove} onPress={onRemove} />
      <Button variant="quiet" title={words.cancel} onPress={onCancel} />
    </Dialog>
  );
}

interface ReverseDialogProps {
  name: string;
  /** The decision in words. */
  action: string;
  onYes: () => void;
  onNo: () => void;
}

/** Whether to take back what a member asks about. */
export function ReverseDialog({ name, action, onYes, onNo }: ReverseDialogProps) {
  const words = useStrings().manageTab.held;
  return (
    <Dialog title={words.reverseTitle(name, action)} body={words.reverseBody}>
      <Button title={words.reverseYes(action)} onPress={onYes} />
      {/* Not “Keep it”: that would decide the appeal, which stays open here. */}
      <Button variant="quiet" title={words.cancel} onPress={onNo} />
    </Dialog>
  );
}
