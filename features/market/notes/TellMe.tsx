import { useQueryClient } from '@tanstack/react-query';

import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { useStrings } from '@/core/locale/useStrings';
import { marketKey } from '@/core/queries/market';
import { useMutation } from '@/core/writes/useMutation';
import { Button } from '@/kit/buttons/Button';

/** Joins or leaves the people who are told when a product, or one of its variants, is back. */
function useStockAlert(communityId: string, productId: string) {
  const client = useQueryClient();
  const path = { communityId, productId };
  const url = '/v1/communities/{communityId}/market/products/{productId}/stock-alert';
  return useMutation({
    mutationFn: ({ variantId, on }: { variantId?: string; on: boolean }) =>
      answerOf(
        on
          ? api.POST(url, { params: { path }, body: { variantId } })
          : api.DELETE(url, { params: { path, query: { variantId } } }),
      ),
    // Waited for, or the button would show the old state until the product has been read again.
    onSuccess: () => client.invalidateQueries({ queryKey: marketKey(communityId, 'shop', productId) }),
  });
}

interface TellMeProps {
  communityId: string;
  productId: string;
  variantId?: string;
  on: boolean;
}

export function TellMe({ communityId, productId, variantId, on }: TellMeProps) {
  const { edge } = useStrings().community.shop;
  const alert = useStockAlert(communityId, productId);
  const isBusy = alert.isPending && alert.variables.variantId === variantId;
  const isOn = isBusy ? alert.variables.on : on;
  return (
    <Button
      variant="mini"
      miniTone="soft"
      kitIcon={isOn ? 'check' : undefined}
      title={isOn ? edge.onTheList : edge.tellMe}
      disabled={isBusy}
      onPress={() => alert.mutate({ variantId, on: !isOn })}
    />
  );
}
