import { useQueryClient } from '@tanstack/react-query';
import { create } from 'zustand';

import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { useMutation } from '@/core/writes/useMutation';
import { forgetPayment } from '@/features/payments/open/useOpenPayments';
import { showToast } from '@/kit/dialogs/showToast';

import { readOrdersAgain } from './readOrdersAgain';

interface RemovedOrders {
  ids: string[];
  remove: (id: string) => void;
  restore: (id: string) => void;
}

/** Orders that lists leave out, from the moment they are being cancelled. */
export const useRemovedOrders = create<RemovedOrders>((set) => ({
  ids: [],
  remove: (id) => set(({ ids }) => ({ ids: [...ids, id] })),
  restore: (id) => set(({ ids }) => ({ ids: ids.filter((each) => each !== id) })),
}));

export function useCancelPendingOrder() {
  const client = useQueryClient();
  return useMutation({
    mutationFn: (orderId: string) =>
      answerOf(api.POST('/v1/me/orders/{orderId}/cancel', { params: { path: { orderId } } })),
    onMutate: (orderId) => useRemovedOrders.getState().remove(orderId),
    onSuccess: (_, orderId) => forgetPayment(orderId),
    onError: (error, orderId) => {
      useRemovedOrders.getState().restore(orderId);
      showToast(error, { tone: 'failed' });
    },
    onSettled: () => readOrdersAgain(client),
  });
}
