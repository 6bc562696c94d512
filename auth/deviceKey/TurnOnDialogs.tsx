import { useState } from 'react';

import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { ModalDialog } from '@/kit/dialogs/ModalDialog';

import { PasswordField } from '../password/PasswordField';
import { quickKind } from './quickSignIn';
import type { useTurnOn } from './useTurnOn';

/** Says what stands in the way of quick sign-in, and takes the password that proves who is asking. */
export function TurnOnDialogs({ turnOn, dialog, close, busy, wrong }: ReturnType<typeof useTurnOn>) {
  const { quickSignIn: texts } = useStrings();
  const [password, setPassword] = useState('');
  const word = texts.word[quickKind()];
  const leave = () => {
    setPassword('');
    close();
  };
  if (dialog === 'password')
    return (
      <ModalDialog open icon="lock" title={texts.passwordTitle} body={texts.passwordBody} onClose={leave}>
        <PasswordField
          autoFocus
          label={texts.passwordLabel}
          value={password}
          onChangeText={setPassword}
          error={wrong ? texts.passwordWrong : null}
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
        <Button variant="quiet" title={texts.cancel} onPress={leave} />
      </ModalDialog>
    );
  const again = dialog === 'again';
  return (
    <ModalDialog
      open={dialog !== null}
      icon={again ? 'lock' : 'finger'}
      title={again ? texts.signInAgainTitle : texts.unavailableTitle}
      body={again ? texts.signInAgainBody : texts.unavailableBody(word)}
      onClose={leave}
    >
      <Button title={texts.ok} onPress={leave} />
    </ModalDialog>
  );
}
