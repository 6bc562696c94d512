import { useState } from 'react';

import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { ApiError } from '@/core/api/ApiError';
import { useErrorText } from '@/core/api/useErrorText';
import { useStrings } from '@/core/locale/useStrings';
import { useAuth } from '@/core/session/useAuth';
import { useMutation } from '@/core/writes/useMutation';
import { Button } from '@/kit/buttons/Button';
import { ModalDialog } from '@/kit/dialogs/ModalDialog';
import { showToast } from '@/kit/dialogs/showToast';
import { goBack } from '@/shell/goBack';
import { SubPage } from '@/shell/SubPage';
import { useRouterHere } from '@/shell/useRouterHere';

import { QrScanner } from '../scan/QrScanner';
import { idInSignInCode } from './signInCode';

/** The other device no longer waits under this code; anything else may go better the next time. */
const isOver = (error: Error | null) => error instanceof ApiError && error.code.startsWith('qr.');

/** Signs in another device, whose code this person scans. */
export function QrApproveScreen() {
  const router = useRouterHere();
  const { signIn, common, shell } = useStrings();
  const explain = useErrorText();
  const name = useAuth((auth) => auth.session?.account.displayName) ?? '';
  const [scanned, setScanned] = useState<{ id: string } | 'foreign' | null>(null);
  const id = typeof scanned === 'object' ? (scanned?.id ?? null) : null;
  const { mutate, isPending, error, reset } = useMutation({
    mutationFn: (wait: string) =>
      answerOf(api.POST('/v1/auth/qr/{id}/approve', { params: { path: { id: wait } } })),
    onSuccess: () => {
      showToast(signIn.qrDone, { icon: 'check', tone: 'done' });
      goBack(router);
    },
    onError: (failure) => isOver(failure) && setScanned(null),
  });
  const read = (text: string) => {
    if (id || isPending) return;
    const found = idInSignInCode(text);
    reset();
    setScanned(found ? { id: found } : 'foreign');
  };
  const leave = () => {
    reset();
    setScanned(null);
  };
  return (
    <SubPage title={shell.me.signInOther} purpose={signIn.qrScanPurpose}>
      <QrScanner
        onCode={read}
        error={scanned === 'foreign' ? signIn.qrForeign : isOver(error) ? signIn.qrExpired : null}
      />
      <ModalDialog
        open={id !== null}
        icon="devices"
        title={signIn.qrConfirm(name)}
        body={error ? explain(error) : signIn.qrConfirmBody}
        onClose={leave}
      >
        <Button title={signIn.qrApprove} loading={isPending} onPress={() => id && mutate(id)} />
        <Button variant="quiet" title={common.cancel} onPress={leave} />
      </ModalDialog>
    </SubPage>
  );
}
