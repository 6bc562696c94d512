/*
 * Lists the invoices of one subscription in a sheet and saves the PDF of the one that is pressed.
 * The list comes from a query kept under the community and subscription; the PDF is fetched at the
 * press and handed on as a file. A failed download ends in a toast and leaves the list as it was.
 */
import { useQuery } from '@tanstack/react-query';

import type { TeamInvoice } from '@/contract/teamSubscriptions';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { typedKey } from '@/core/cache/typedKey';
import { dotted } from '@/core/format/dotted';
import { wholeRupees } from '@/core/format/money';
import { refundedWords } from '@/core/format/refunded';
import { shortDate } from '@/core/format/shortDate';
import { useStrings } from '@/core/locale/useStrings';
import { useMutation } from '@/core/writes/useMutation';
import { Card } from '@/kit/cards/Card';
import { showToast } from '@/kit/dialogs/showToast';
import { Row } from '@/kit/rows/Row';
import { Sheet } from '@/kit/sheet/Sheet';
import { EmptyState } from '@/kit/states/EmptyState';
import { ListState } from '@/kit/states/ListState';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';
import { saveFile } from '@/media/saveFile';

interface InvoicesProps {
  communityId: string;
  subscriptionId: string;
  /**
   * Stands as the title of the sheet.
   */
  name: string;
  onClose: () => void;
}

/**
 * The placeholders are filled in by the API client from `params.path`. The address of a single PDF
 * is built on this one, so a change here moves both requests.
 */
const PATH = '/v1/communities/{communityId}/subscriptions/{subscriptionId}/invoices';

/**
 * Each run of characters other than letters, digits and underscores becomes one dash, so a slash
 * cannot be read as a folder: "INV/26/0042" gives "invoice-INV-26-0042.pdf".
 */
export const invoiceFileName = (number: string) => `invoice-${number.replaceAll(/[^A-Za-z0-9_]+/g, '-')}.pdf`;

/** The invoices of one member's plan, each to save. */
export function Invoices({ communityId, subscriptionId, name, onClose }: InvoicesProps) {
  const { c } = useTheme();
  const strings = useStrings();
  const { manageTab, plans } = strings;
  const { noInvoices, noInvoicesBody } = manageTab.subscribers;
  const path = { communityId, subscriptionId };
  const invoices = useQuery({
    queryKey: typedKey('communities', communityId, 'subscriptions', subscriptionId, 'invoices'),
    queryFn: async () => (await answerOf(api.GET(PATH, { params: { path } }))).invoices,
  });
  const { mutate } = useMutation({
    // Takes the whole invoice, as its id is needed for the address and its number for the file.
    async mutationFn({ id: invoiceId, number }: TeamInvoice) {
      // The answer is a PDF, so it is read as raw bytes; the client would otherwise try to parse
      // it as JSON.
      const bytes = await answerOf(
        api.GET(`${PATH}/{invoiceId}/invoice.pdf`, {
          params: { path: { ...path, invoiceId } },
          parseAs: 'arrayBuffer',
        }),
      );
      // The file gets the cleaned name, while the title keeps the number as it is written on the
      // invoice.
      await saveFile({
        name: invoiceFileName(number),
        data: new Uint8Array(bytes),
        mimeType: 'application/pdf',
        title: number,
      });
    },
    onError: (error) => showToast(error, { tone: 'failed' }),
  });
  // Rows need at least one invoice. An empty list, a list still loading and a failed request all
  // go to `ListState`, which gets the query to tell them apart and the words for the empty case.
  return (
    <Sheet open title={name} onClose={onClose}>
      {invoices.data?.length ? (
        <Card kind="list">
          {invoices.data.map((invoice) => (
            <Row
              key={invoice.id}
              title={invoice.number}
              meta={dotted(shortDate(invoice.issuedAt), refundedWords(invoice.refundedPaise, strings))}
              right={
                <Text style={[typeStyle('value'), { color: c.ink }]}>{wholeRupees(invoice.totalPaise)}</Text>
              }
              aria-label={plans.invoiceOf(invoice.number)}
              onPress={() => mutate(invoice)}
            />
          ))}
        </Card>
      ) : (
        <ListState
          bare
          query={invoices}
          empty={<EmptyState bare kitIcon="file" title={noInvoices} body={noInvoicesBody} />}
        />
      )}
    </Sheet>
  );
}
