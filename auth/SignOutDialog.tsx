/*
 * Asks before signing out and, if this phone's quick sign-in key belongs to the current account,
 * lets the person choose whether to keep it. The card is loaded when the dialog opens; `leave`
 * then drops the key if asked to, signs out, and closes.
 */
import { useEffect, useState } from 'react';

import { useStrings } from '@/core/locale/useStrings';
import { useAuth } from '@/core/session/useAuth';
import { Button } from '@/kit/buttons/Button';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';
import { ModalDialog } from '@/kit/dialogs/ModalDialog';
import { Toggle } from '@/kit/choices/Toggle';

import { disableQuickSignIn } from './deviceKey/quickSignIn';
import { useQuickSignIn } from './deviceKey/useQuickSignIn';

interface SignOutDialogProps {
  open: boolean;
  onClose: () => void;
}

/** Confirms signing out. Whose key this phone holds decides whether it stays. */
export function SignOutDialog({ open, onClose }: SignOutDialogProps) {
  const { shell, quickSignIn: texts } = useStrings();
  const { card, load } = useQuickSignIn();
  const accountId = useAuth((auth) => auth.session?.account.id);
  const [keep, setKeep] = useState(true);
  const [busy, setBusy] = useState(false);
  useEffect(() => {
    // `undefined` means that the card has not been read yet, so a card already in hand is not
    // loaded again.
    if (open && card === undefined) void load();
  }, [open, card, load]);

  // Without the first test, no account and no card would compare as `undefined === undefined` and
  // count as a match.
  const own = Boolean(accountId) && card?.accountId === accountId;
  const word = texts.word[card?.kind ?? 'fingerprint'];
  // The dialog can stay mounted while closed, so the choice goes back to keeping for the next
  // opening.
  const close = () => {
    setKeep(true);
    onClose();
  };
  const leave = async () => {
    setBusy(true);
    // A key that can't be removed must not hold up signing out, so its failure is swallowed.
    if (own && !keep) await disableQuickSignIn('sign_out').catch(() => undefined);
    // On a bad network this takes some seconds: who saw the question go would think they are out already.
    await useAuth.getState().signOut();
    setBusy(false);
    close();
  };
  return (
    <ModalDialog
      open={open}
      icon="logout"
      title={shell.settings.signOutTitle}
      body={own && keep ? texts.signOutBodyKeep(word) : shell.settings.signOutBody}
      onClose={() => busy || close()}
    >
      {own ? (
        <FormCard>
          <FormRow
            label={texts.keep(word)}
            hint={keep ? texts.keepOn(word) : texts.keepOff}
            trailing={<Toggle accessibilityLabel={texts.keep(word)} value={keep} onValueChange={setKeep} />}
          />
        </FormCard>
      ) : null}
      <Button variant="danger" title={shell.settings.signOut} loading={busy} onPress={() => void leave()} />
      <Button variant="quiet" title={shell.settings.stay} disabled={busy} onPress={close} />
    </ModalDialog>
  );
}
