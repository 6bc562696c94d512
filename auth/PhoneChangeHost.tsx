import { useQueryClient } from '@tanstack/react-query';
import { type Href, usePathname, useRouter } from 'expo-router';
import { useEffect, useState } from 'react';

import { useStrings } from '@/core/locale/useStrings';
import { useAuth } from '@/core/session/useAuth';
import { Button } from '@/kit/buttons/Button';
import { ModalDialog } from '@/kit/dialogs/ModalDialog';

import { phoneChangeQuery } from './phone/phoneChange';
import { useWrittenPhone } from './phone/useWrittenPhone';

const CONFIRM = '/confirm-phone';

/** Reminds who opens the app of a new phone number that still waits for its code. */
export function PhoneChangeHost() {
  const router = useRouter();
  const client = useQueryClient();
  const path = usePathname();
  const { addPhone } = useStrings();
  const accountId = useAuth((auth) => (auth.status === 'signedIn' ? auth.session?.account.id : undefined));
  const [waiting, setWaiting] = useState<string | null>(null);
  const written = useWrittenPhone(waiting);
  useEffect(() => {
    if (!accountId) return undefined;
    let gone = false;
    client.fetchQuery(phoneChangeQuery()).then(
      (pending) => !gone && setWaiting(pending?.phone ?? null),
      // The next start asks again.
      () => undefined,
    );
    return () => {
      gone = true;
      setWaiting(null);
    };
  }, [accountId, client]);
  const close = () => setWaiting(null);
  return (
    <ModalDialog
      open={waiting !== null && path !== CONFIRM}
      icon="phone"
      title={addPhone.changeTitle}
      body={addPhone.changeWaits(written)}
      onClose={close}
    >
      <Button
        title={addPhone.enterCode}
        onPress={() => {
          close();
          router.push(CONFIRM as Href);
        }}
      />
      <Button variant="quiet" title={addPhone.later} onPress={close} />
    </ModalDialog>
  );
}
