/*
 * Lets a person finish a change of phone number that waits for its code, or drop it. One query
 * says whether a change waits: if so the code form and the way to keep the old number show,
 * otherwise the list state stands for loading, failure and nothing waiting. Confirming and
 * declining both set that query's entry to null before they leave, so whoever reads it next finds
 * no change waiting.
 */
import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';

import { useErrorText } from '@/core/api/useErrorText';
import { useStrings } from '@/core/locale/useStrings';
import { useAuth } from '@/core/session/useAuth';
import { useMutation } from '@/core/writes/useMutation';
import { Button } from '@/kit/buttons/Button';
import { EmptyState } from '@/kit/states/EmptyState';
import { ModalDialog } from '@/kit/dialogs/ModalDialog';
import { showToast } from '@/kit/dialogs/showToast';
import { ListState } from '@/kit/states/ListState';
import { Skeleton } from '@/kit/states/Skeleton';
import { goToTab } from '@/shell/goToTab';

import { CodeForm } from '../code/CodeForm';
import { AuthPage } from '../page/AuthPage';
import { AuthQuietLink } from '../page/AuthQuietLink';
import {
  confirmPhoneChange,
  declinePhoneChange,
  phoneChangeKey,
  phoneChangeQuery,
  resendPhoneChange,
} from './phoneChange';
import { useWrittenPhone } from './useWrittenPhone';

const leave = () => goToTab('/(app)/(tabs)/me');

/** Takes the code for a new phone number, or keeps the old one. */
export function ConfirmPhoneScreen() {
  const { addPhone, otp } = useStrings();
  const client = useQueryClient();
  const change = useQuery(phoneChangeQuery());
  const pending = change.data;
  const written = useWrittenPhone(pending?.phone);
  const confirm = async (code: string) => {
    // This comes first because it may fail: a wrong code is thrown to the code form, and the
    // account and the waiting change stay as they were.
    useAuth.getState().setAccount(await confirmPhoneChange(code, pending?.phone));
    // Writing null spares another read and keeps the finished change from being offered again out
    // of the cache.
    client.setQueryData(phoneChangeKey, null);
    showToast(addPhone.changed, { icon: 'check', tone: 'done' });
    leave();
  };
  return (
    <AuthPage
      language={false}
      onBack={leave}
      title={addPhone.changeTitle}
      titleAccent={addPhone.changeAccent}
      subtitle={pending ? otp.sentTo(written) : undefined}
      after={pending ? <KeepOld /> : null}
      inline
    >
      {pending ? (
        <CodeForm confirm={confirm} resend={resendPhoneChange} />
      ) : (
        <ListState
          query={change}
          skeleton={<Skeleton style={{ height: 60, borderRadius: 16 }} />}
          empty={
            <EmptyState kitIcon="phone" title={addPhone.nothingWaits} body={addPhone.nothingWaitsBody} />
          }
        />
      )}
    </AuthPage>
  );
}

/**
 * Asks once more before the change is dropped, as that cannot be taken back from this page.
 */
function KeepOld() {
  const { addPhone, common } = useStrings();
  const client = useQueryClient();
  // This is the account's present number, the one that stays, and not the new one the page above
  // speaks of.
  const phone = useWrittenPhone(useAuth((auth) => auth.session?.account.phone));
  const explain = useErrorText();
  const [asking, setAsking] = useState(false);
  // A failure takes the place of the dialog's explanation, and the dialog stays open, so the same
  // button tries again.
  const { mutate, isPending, error } = useMutation({
    mutationFn: declinePhoneChange,
    // The page is left only once the server has agreed; until then the change still waits.
    onSuccess: () => {
      client.setQueryData(phoneChangeKey, null);
      leave();
    },
  });
  return (
    <>
      <AuthQuietLink align="center" title={addPhone.keepOld} onPress={() => setAsking(true)} />
      <ModalDialog
        open={asking}
        icon="phone"
        title={addPhone.keepOldTitle}
        body={error ? explain(error) : addPhone.keepOldBody(phone)}
        onClose={() => setAsking(false)}
      >
        <Button title={addPhone.keepOld} loading={isPending} onPress={() => mutate()} />
        <Button variant="quiet" title={common.cancel} onPress={() => setAsking(false)} />
      </ModalDialog>
    </>
  );
}
