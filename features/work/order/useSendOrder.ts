import { useQueryClient } from '@tanstack/react-query';
import { useNavigation, useRouter } from 'expo-router';
import { useState } from 'react';

import type { WorkStyle } from '@/contract/work';
import type { OrderCheckout } from '@/contract/orders';
import type { WorkRequestStatus } from '@/contract/workRequests';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { ApiError } from '@/core/api/ApiError';
import { sameAccount } from '@/core/cache/sessionOwner';
import { rupees } from '@/core/format/rupees';
import { useStrings } from '@/core/locale/useStrings';
import { myWorkQuery, refreshWork, styleDetailQuery, workRequestQuery } from '@/core/queries/work';
import { makeOnce } from '@/core/writes/sendOnce';
import { useMutation } from '@/core/writes/useMutation';
import { payAndSettle } from '@/features/payments/payAndSettle';
import { createOnce } from '@/features/selling/createOnce';
import { showToast } from '@/kit/dialogs/showToast';
import { toHref } from '@/shell/toHref';

import { priceWithPicks, standingPicks } from '../workMoney';
import { orderBody, type OrderFields, requestBody } from './orderBody';

export interface WorkOrderResult {
  requestId: string;
  /** The payment that the order opened. */
  checkout: OrderCheckout | null;
}

interface Sent extends WorkOrderResult {
  /** An earlier try had made it, though no answer came. */
  isEarlier?: boolean;
}

interface Made extends Partial<Sent> {
  id: string;
  status?: WorkRequestStatus;
  brief?: string;
  styleName?: string | null;
}

interface Filled {
  fields: OrderFields;
  fileIds: string[];
}

async function sendRequest(communityId: string, { fields, fileIds }: Filled): Promise<WorkOrderResult> {
  const body = requestBody(fields, fileIds);
  const request = await makeOnce(['work request', communityId], body, (clientKey) =>
    answerOf(
      api.POST('/v1/communities/{communityId}/work-requests', {
        params: { path: { communityId } },
        body: { ...body, clientKey },
      }),
    ),
  );
  return { requestId: request.id, checkout: null };
}

async function sendOrder(communityId: string, style: WorkStyle, { fields, fileIds }: Filled) {
  const body = orderBody(style, fields, fileIds);
  const { request, payment } = await makeOnce(['work order', style.id], body, (clientKey) =>
    answerOf(
      api.POST('/v1/communities/{communityId}/work-styles/{styleId}/order', {
        params: { path: { communityId, styleId: style.id } },
        body: { ...body, clientKey },
      }),
    ),
  );
  return { requestId: request.id, checkout: payment?.checkout ?? null };
}

/** Sends an order, leads to its page, and opens its payment there. `leave` lets go of the form. */
export function useSendOrder(communityId: string, style: WorkStyle | null, leave: () => void) {
  const client = useQueryClient();
  const router = useRouter();
  const navigation = useNavigation();
  const { orderForm: words, memberPage, inbox } = useStrings().work;
  const [once] = useState(() =>
    createOnce<Made>(async () => {
      const { requests } = await client.fetchQuery({ ...myWorkQuery(), staleTime: 0 });
      return requests.filter((request) => request.communityId === communityId);
    }),
  );

  /** The offer on the page may be older than the creator's last word. */
  async function checkOffer({ picks }: OrderFields) {
    if (!style) return;
    const now = await client.fetchQuery({ ...styleDetailQuery(communityId, style.id), staleTime: 0 });
    const isWorse = now.readyDays > style.readyDays || now.revisions < style.revisions;
    if (isWorse || priceWithPicks(now, standingPicks(now, picks)) !== priceWithPicks(style, picks))
      throw new ApiError('work.changed', words.changed, 409);
  }

  async function send(filled: Filled): Promise<Sent> {
    const { fields, fileIds } = filled;
    await checkOffer(fields);
    const brief = fields.brief.trim();
    const made = await once({
      async create() {
        const sent = await (style ? sendOrder(communityId, style, filled) : sendRequest(communityId, filled));
        return { id: sent.requestId, ...sent };
      },
      isIt: (request) => request.brief === brief && (request.styleName ?? null) === (style?.name ?? null),
      change: async ({ id }) => ({ id, requestId: id, isEarlier: true }),
      // Other choices or words are sent anew: nobody pays for what they have changed since.
      sent: style ? orderBody(style, fields, fileIds) : requestBody(fields, fileIds),
      takeBack: async ({ id: requestId, status }) =>
        (status === 'requested' || status === 'quoted') &&
        answerOf(
          api.POST('/v1/communities/{communityId}/work-requests/{requestId}/cancel', {
            params: { path: { communityId, requestId } },
            body: {},
          }),
        ),
    });
    return { requestId: made.id, checkout: made.checkout ?? null, isEarlier: made.isEarlier };
  }

  /** The request's page follows this payment by the request's id, and tells how it ended. */
  async function pay(requestId: string, checkout: OrderCheckout) {
    const isSame = sameAccount();
    try {
      await payAndSettle({ ...checkout, name: checkout.product.name }, { soldIds: [requestId] });
    } catch (error) {
      if (isSame()) showToast(error as Error, { tone: 'failed' });
    }
    if (isSame()) await client.invalidateQueries(workRequestQuery(communityId, requestId));
  }

  return useMutation({
    mutationFn: send,
    onSuccess({ requestId, checkout, isEarlier }, { fields }) {
      void refreshWork(client, communityId);
      leave();
      const page = toHref(`/community/${communityId}/work/${requestId}`);
      // Who left during a slow send is told, and pays from the request's page.
      if (!navigation.isFocused()) {
        if (style?.priceMode === 'fixed') {
          const price = rupees(priceWithPicks(style, fields.picks));
          const [title = '', sub] = memberPage.states.order('', price);
          showToast(title, { sub, action: { label: inbox.open, run: () => router.push(page) } });
        } else showToast(words.sent, { icon: 'check' });
        return;
      }
      if (isEarlier) showToast(words.arrived, { icon: 'check' });
      else if (!checkout) showToast(words.sent, { icon: 'check' });
      router.replace(page);
      if (checkout) void pay(requestId, checkout);
    },
  });
}
