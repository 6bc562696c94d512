import { useQueryClient } from '@tanstack/react-query';
import { useRef } from 'react';

import type { SupportTicket } from '@/contract/help';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { ApiError } from '@/core/api/ApiError';
import { editAnswer, patchItem } from '@/core/cache/listEdits';
import { useStrings } from '@/core/locale/useStrings';
import { ticketsQuery } from '@/core/queries/me';
import { useCheckoutRoute } from '@/features/payments/route/useCheckoutRoute';
import { usePayCheckout } from '@/features/payments/usePayCheckout';
import { showToast } from '@/kit/dialogs/showToast';

import { ticketKey, ticketQuery } from '../helpReads';

/** Accepts the price that was offered for a request, and pays it. */
export function usePayQuote({ id, quotePaise }: Pick<SupportTicket, 'id' | 'quotePaise'>) {
  const client = useQueryClient();
  const routing = useCheckoutRoute();
  const { help } = useStrings();
  const orderId = useRef<string>(null);
  const checkout = usePayCheckout(showPaid, id);

  function showPaid() {
    // After a reload nobody here knows the order; the fresh read, which follows every payment, does.
    if (!orderId.current) return;
    const paid = { status: 'in_progress', quoteOrderId: orderId.current } as const;
    editAnswer(client, ticketKey(id), (ticket) => ({ ...ticket, ...paid }));
    patchItem<SupportTicket>(client, ticketsQuery().queryKey, id, paid);
  }

  /** Null where there is nothing to pay, or no longer at this price. */
  async function accept() {
    const now = await client.fetchQuery({ ...ticketQuery(id), staleTime: 0 });
    if (now.status !== 'quoted' || now.quotePaise !== quotePaise) {
      if (!now.quoteOrderId) showToast(help.offerChanged, { icon: 'alert' });
      return null;
    }
    try {
      const params = { path: { ticketId: id } };
      const order = await answerOf(api.POST('/v1/me/tickets/{ticketId}/quote/accept', { params }));
      orderId.current = order.orderId;
      return order;
    } catch (error) {
      // Paid on another device a moment ago.
      if (!(error instanceof ApiError) || error.code !== 'purchase.already_owned') throw error;
      await client.invalidateQueries({ queryKey: ticketsQuery().queryKey });
      return null;
    }
  }

  const payQuote = () => checkout.pay(accept, { routing, kinds: ['custom_service'] });
  const { busy, label, earlier } = checkout;
  return { payQuote, busy, label, earlier };
}
