/*
 * Lists the invoices of one community at a time, with chips to switch when there is more than one.
 * Orders arrive page by page and those without an invoice number are dropped, so a full page may
 * add no row. An effect then moves on by itself until a page brings an invoice or no page is left,
 * and from there a button loads older ones. Each row can save its own invoice, and a failure shows
 * as a toast.
 */
import { useInfiniteQuery } from '@tanstack/react-query';
import { useEffect, useState } from 'react';

import type { MyCommunity } from '@/core/communities/MyCommunity';
import { refundedWords } from '@/core/format/refunded';
import { rupees } from '@/core/format/rupees';
import { shortDate } from '@/core/format/shortDate';
import { useStrings } from '@/core/locale/useStrings';
import { ordersQuery } from '@/core/queries/sales';
import { useMutation } from '@/core/writes/useMutation';
import { Button } from '@/kit/buttons/Button';
import { TopButton } from '@/kit/buttons/TopButton';
import { Card } from '@/kit/cards/Card';
import { ToolChips } from '@/kit/choices/ToolChips';
import { showToast } from '@/kit/dialogs/showToast';
import { Stack } from '@/kit/page/Stack';
import { Row } from '@/kit/rows/Row';
import { EmptyState } from '@/kit/states/EmptyState';
import { ListState } from '@/kit/states/ListState';
import { loadNextPage, NextPageFoot } from '@/kit/states/NextPageFoot';

import { saveOrderInvoice } from './saveOrderInvoice';

interface InvoicesProps {
  /** All that the creator has. */
  communities: readonly Pick<MyCommunity, 'id' | 'name'>[];
  /**
   * Id of the community picked at mount. It only seeds the state, so a later change of this prop
   * doesn't move the pick.
   */
  first: string;
}

/** The invoices of each community's orders. */
export function Invoices({ communities, first }: InvoicesProps) {
  const [communityId, setCommunityId] = useState(first);
  // Keying the list by community mounts a fresh one on each switch, so no mutation or effect state
  // is carried over from the community shown before.
  return (
    <Stack>
      {communities.length > 1 ? (
        <ToolChips
          scroll
          variant="radio"
          options={communities.map(({ id, name }) => ({ key: id, label: name }))}
          isOn={(id) => id === communityId}
          onPick={setCommunityId}
        />
      ) : null}
      <InvoiceList key={communityId} communityId={communityId} />
    </Stack>
  );
}

/**
 * Counts the orders of one page that would give a row. A missing, null or empty number counts as
 * no invoice, the same test that the list itself uses.
 */
const invoicesIn = (page: { orders: { invoiceNumber?: string | null }[] }) =>
  page.orders.filter(({ invoiceNumber }) => invoiceNumber).length;

function InvoiceList({ communityId }: { communityId: string }) {
  const { earnings, orders: words } = useStrings();
  const query = useInfiniteQuery(ordersQuery(communityId, 'all'));
  const pages = query.data?.pages ?? [];
  const invoiced = pages.flatMap(({ orders }) => orders).filter(({ invoiceNumber }) => invoiceNumber);
  const { mutate } = useMutation({
    mutationFn: (orderId: string) => saveOrderInvoice(communityId, orderId),
    onError: (error) => showToast(error, { tone: 'failed' }),
  });
  // What was free has no invoice: a page of such orders shows nothing.
  const last = pages.at(-1);
  // Only the newest page is looked at, even when earlier ones gave rows. If it holds 20 orders
  // without a number and more pages follow, this is true; once a page with one invoice arrives it
  // turns false. It is also false on the last page, which lets the empty state appear.
  const isBlank = !!last && invoicesIn(last) === 0 && query.hasNextPage;
  // The query is among the dependencies because two blank pages in a row leave isBlank true both
  // times. The changed query result is then what runs the effect again.
  useEffect(() => {
    if (isBlank) loadNextPage(query);
  }, [isBlank, query]);
  // While blank pages are being passed over, neither the empty state nor the button is drawn, so
  // the list doesn't claim to be empty before the search has ended. The button also stays away
  // during a fetch of the next page and after a failed one.
  return (
    <>
      {invoiced.length > 0 ? (
        <Card kind="list">
          {invoiced.map(({ id, invoiceNumber, buyer, items, totalPaise, refundedPaise, ...at }) => (
            <Row
              key={id}
              wrap
              title={items[0]?.name ?? invoiceNumber!}
              meta={[
                buyer.name,
                rupees(totalPaise),
                refundedWords(refundedPaise, { orders: words }),
                shortDate(at.paidAt ?? at.createdAt),
                invoiceNumber,
              ]
                .filter(Boolean)
                .join(' · ')}
              right={
                <TopButton
                  kitIcon="download"
                  label={earnings.invoiceOf(invoiceNumber!)}
                  onPress={() => mutate(id)}
                />
              }
            />
          ))}
        </Card>
      ) : isBlank ? null : (
        <ListState
          query={query}
          empty={<EmptyState kitIcon="receipt" title={earnings.noInvoices} body={earnings.noInvoicesBody} />}
        />
      )}
      {query.hasNextPage && !isBlank && !query.isFetchingNextPage && !query.isFetchNextPageError ? (
        <Button variant="secondary" title={words.team.older} onPress={() => void query.fetchNextPage()} />
      ) : null}
      <NextPageFoot query={query} />
    </>
  );
}
