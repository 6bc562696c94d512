/*
 * Fetches a certificate's PDF by its code and saves it under a name containing that code, as a
 * mutation whose pending state callers show on their buttons. Failures in either step end in a
 * toast.
 */
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { useMutation } from '@/core/writes/useMutation';
import { showToast } from '@/kit/dialogs/showToast';
import { saveFile } from '@/media/saveFile';

async function download(code: string) {
  const bytes = await answerOf(
    api.GET('/v1/me/certificates/{code}.pdf', { params: { path: { code } }, parseAs: 'arrayBuffer' }),
  );
  await saveFile({
    name: `certificate-${code}.pdf`,
    data: new Uint8Array(bytes),
    mimeType: 'application/pdf',
  });
}

export const useCertificateDownload = () =>
  useMutation({ mutationFn: download, onError: (error) => showToast(error, { tone: 'failed' }) });
