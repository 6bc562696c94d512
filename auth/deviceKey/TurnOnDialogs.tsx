/*
 * Shows the dialog that the state of useTurnOn calls for. A password question gets its own
 * component, which calls turnOn again with what was typed. The other cases share one dialog whose
 * single button closes it. Only the typed password is held here; everything else belongs to the
 * hook.
 */
import { useState } from 'react';

import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { ModalDialog } from '@/kit/dialogs/ModalDialog';

import { PasswordField } from '../password/PasswordField';
import { quickKind } from './quickSignIn';
import type { useTurnOn } from './useTurnOn';

type TurnOn = ReturnType<typeof useTurnOn>;

/** Says what stands in the way of quick sign-in, and takes the password that proves who is asking. */
export function TurnOnDialogs(props: TurnOn) {
  const { dialog, close } = props;
  const { quickSignIn: texts } = useStrings();
  // What was typed goes with the question: nobody finds it there the next time.
  if (dialog === 'password') return <PasswordDialog {...props} />;
  // With no dialog due this is false, and the modal is handed the unavailable texts but stays
  // closed through its open prop.
  const again = dialog === 'again';
  return (
    <ModalDialog
      open={dialog !== null}
      icon={again ? 'lock' : 'finger'}
      title={again ? texts.signInAgainTitle : texts.unavailableTitle}
      body={again ? texts.signInAgainBody : texts.unavailableBody(texts.word[quickKind()])}
      onClose={close}
    >
      <Button title={texts.ok} onPress={close} />
    </ModalDialog>
  );
}

/**
 * A wrong password only sets the error, so the dialog stays for another try. Success sets the
 * dialog to null, which unmounts this component and drops the password.
 */
function PasswordDialog({ turnOn, close, busy, wrong }: TurnOn) {
  const { quickSignIn: texts } = useStrings();
  const [password, setPassword] = useState('');
  return (
    <ModalDialog open icon="lock" title={texts.passwordTitle} body={texts.passwordBody} onClose={close}>
      <PasswordField
        autoFocus
        label={texts.passwordLabel}
        value={password}
        onChangeText={setPassword}
        error={wrong}
        autoComplete="current-password"
        returnKeyType="go"
        onSubmitEditing={() => password && void turnOn(password)}
      />
      <Button
        title={texts.turnOn}
        loading={busy}
        disabled={!password}
        onPress={() => void turnOn(password)}
      />
      <Button variant="quiet" title={texts.cancel} onPress={close} />
    </ModalDialog>
  );
}
