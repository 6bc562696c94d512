/*
 * Looks up, for each account that signs in, whether a phone number change is still pending, and
 * offers to finish it. The effect puts the pending number in `waiting`, which both loads the
 * dialog's code and opens it.
 */
import { useQueryClient } from '@tanstack/react-query';
import { type Href, usePathname, useRouter } from 'expo-router';
import { useEffect, useState } from 'react';

import { useLoadedPart } from '@/core/boot/useLoadedPart';
import { useAuth } from '@/core/session/useAuth';

import { phoneChangeQuery } from './phone/phoneChange';

const CONFIRM = '/confirm-phone';
const loadDialog = () => import('./phone/PhoneChangeDialog');

/** Reminds who opens the app of a new phone number that still waits for its code. */
export function PhoneChangeHost() {
  const router = useRouter();
  const client = useQueryClient();
  const path = usePathname();
  const accountId = useAuth((auth) => (auth.status === 'signedIn' ? auth.session?.account.id : undefined));
  const [waiting, setWaiting] = useState<string | null>(null);
  // The dialog's module is asked for only once a number waits.
  const part = useLoadedPart(waiting !== null, loadDialog);
  useEffect(() => {
    if (!accountId) return undefined;
    // Stops an answer that arrives after sign-out or an account switch from showing the former
    // account's number.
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
    part && (
      <part.PhoneChangeDialog
        open={waiting !== null && path !== CONFIRM}
        phone={waiting}
        onClose={close}
        onEnter={() => {
          // Clears the number first, or the dialog would open again on leaving the confirm page.
          close();
          router.push(CONFIRM as Href);
        }}
      />
    )
  );
}
