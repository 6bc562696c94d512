import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { saveFile } from '@/media/saveFile';

/** The invoice of an order that was placed with me, as a PDF file. */
export async function saveOrderInvoice(communityId: string, orderId: string) {
  const bytes = await answerOf(
    api.GET('/v1/communities/{communityId}/orders/{orderId}/invoice.pdf', {
      params: { path: { communityId, orderId } },
      parseAs: 'arrayBuffer',
    }),
  );
  await saveFile({
    name: `invoice-${orderId.slice(0, 8)}.pdf`,
    data: new Uint8Array(bytes),
    mimeType: 'application/pdf',
  });
}
