/*
 * Fetches an invoice PDF for an order or a subscription and saves it as a file, with a toast on
 * failure.
 */
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { useMutation } from '@/core/writes/useMutation';
import { showToast } from '@/kit/dialogs/showToast';
import { saveFile } from '@/media/saveFile';

/** An order's invoice, or one of a plan's. */
type Wanted = { number: string } & ({ orderId: string } | { subscriptionId: string; invoiceId: string });

/**
 * A slash would read as a folder in a path, so number A/24/7 becomes invoice-A-24-7.pdf.
 */
export const invoiceFileName = (number: string) => `invoice-${number.replaceAll('/', '-')}.pdf`;

/**
 * The number only names the file; the remaining ids are exactly the path parameters, and 'orderId'
 * among them picks the endpoint.
 */
async function download({ number, ...path }: Wanted) {
  const parseAs = 'arrayBuffer';
  const bytes = await ('orderId' in path
    ? answerOf(api.GET('/v1/me/orders/{orderId}/invoice.pdf', { params: { path }, parseAs }))
    : answerOf(
        api.GET('/v1/me/subscriptions/{subscriptionId}/invoices/{invoiceId}/invoice.pdf', {
          params: { path },
          parseAs,
        }),
      ));
  await saveFile({ name: invoiceFileName(number), data: new Uint8Array(bytes), mimeType: 'application/pdf' });
}

export const useInvoiceDownload = () =>
  useMutation({
    mutationFn: download,
    onError: (error) => showToast(error, { tone: 'failed' }),
  });
