import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';

import type { Address } from '@/contract/address';
import type { MarketOrder } from '@/contract/marketOrders';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { dotted } from '@/core/format/dotted';
import { useStrings } from '@/core/locale/useStrings';
import { myMarketOrderQuery } from '@/core/queries/market';
import { useMutation } from '@/core/writes/useMutation';
import { Button } from '@/kit/buttons/Button';
import { ChooseOne } from '@/kit/choices/ChooseOne';
import { Option } from '@/kit/choices/Option';
import { showToast } from '@/kit/dialogs/showToast';
import { TextField } from '@/kit/fields/TextField';
import { Sheet } from '@/kit/sheet/Sheet';

import { useMarketProduct } from '../marketReads';
import { ChangeAddress } from '../checkout/ChangeAddress';
import { readOrdersAgain } from '../orders/readOrdersAgain';

const ORDER = '/v1/communities/{communityId}/market/orders/{orderId}';

interface ChangeOrderProps {
  communityId: string;
  order: MarketOrder;
}

function useChange({ communityId, order }: ChangeOrderProps, onDone: () => void) {
  const client = useQueryClient();
  return useMutation({
    mutationFn: (send: () => Promise<MarketOrder>) => send(),
    onSuccess(changed) {
      client.setQueryData(myMarketOrderQuery(communityId, order.id).queryKey, changed);
      onDone();
    },
    onError: (error) => showToast(error, { tone: 'failed' }),
    // After a refusal, too: it may be packed, or the size sold out.
    onSettled: () => readOrdersAgain(client),
  });
}

/** What a buyer can put right until the parcel is packed: the size or colour of each thing, and the words on a card. */
export function ChangeOrder(props: ChangeOrderProps) {
  const { items, parcelGift } = props.order;
  const sized = items.filter(({ kind, variantLabel }) => kind === 'physical' && variantLabel);
  return (
    <>
      {sized.map((item) => (
        <ChangeVariant key={item.id} {...props} item={item} isOnly={sized.length === 1} />
      ))}
      {parcelGift ? <ChangeNote {...props} note={parcelGift.note} /> : null}
    </>
  );
}

interface ChangeOrderAddressProps extends ChangeOrderProps {
  creator: string;
  mayChange: boolean;
}

export function ChangeOrderAddress({ communityId, order, creator, mayChange }: ChangeOrderAddressProps) {
  const client = useQueryClient();
  const params = { path: { communityId, orderId: order.id } };
  const send = (shippingAddress: Address) =>
    answerOf(api.PUT(`${ORDER}/address`, { params, body: { shippingAddress } }))
      .then((changed) => client.setQueryData(myMarketOrderQuery(communityId, order.id).queryKey, changed))
      .finally(() => readOrdersAgain(client));
  const { shippingAddress: address } = order;
  return address ? (
    <ChangeAddress address={address} first={creator} mayChange={mayChange} send={send} />
  ) : null;
}

interface ChangeVariantProps extends ChangeOrderProps {
  item: MarketOrder['items'][number];
  isOnly: boolean;
}

function ChangeVariant({ item, isOnly, ...props }: ChangeVariantProps) {
  const {
    community: { orders, shop },
  } = useStrings();
  const { communityId, order } = props;
  const { options = [], variants = [] } = useMarketProduct(communityId, item.productId).data ?? {};
  const [picked, pick] = useState<string | null>(null);
  const change = useChange(props, () => pick(null));
  const now = variants.find(({ label }) => label === item.variantLabel);
  const pricePaise = now?.pricePaise ?? item.unitPricePaise;
  const others = variants.filter((each) => each !== now && each.pricePaise === pricePaise);
  if (!others.some(({ stock }) => stock >= item.quantity)) return null;
  const title = orders.change.option(options.map(({ name }) => name).join(', '));
  const save = (variantId: string) =>
    change.mutate(() =>
      answerOf(
        api.PUT(`${ORDER}/items/{itemId}/variant`, {
          params: { path: { communityId, orderId: order.id, itemId: item.id } },
          body: { variantId },
        }),
      ),
    );
  return (
    <>
      <Button
        variant="quiet"
        title={isOnly ? title : `${title}: ${dotted(item.name, item.variantLabel)}`}
        onPress={() => pick(now?.id ?? '')}
      />
      <Sheet
        open={picked !== null}
        title={title}
        subtitle={item.name}
        onClose={() => pick(null)}
        footer={
          <Button
            send
            title={orders.change.save}
            loading={change.isPending}
            disabled={!picked || picked === now?.id}
            onPress={() => picked && save(picked)}
          />
        }
      >
        <ChooseOne>
          {variants
            .filter((each) => each === now || others.includes(each))
            .map(({ id, label, stock }) => {
              const canBeHad = id === now?.id || stock >= item.quantity;
              return (
                <Option
                  key={id}
                  title={label}
                  meta={canBeHad ? undefined : shop.edge.soldOut}
                  struck={!canBeHad}
                  on={id === picked}
                  onPress={canBeHad ? () => pick(id) : undefined}
                />
              );
            })}
        </ChooseOne>
      </Sheet>
    </>
  );
}

function ChangeNote({ note, ...props }: ChangeOrderProps & { note: string }) {
  const {
    community: { orders, gift },
  } = useStrings();
  const { communityId, order } = props;
  const [typed, setTyped] = useState<string | null>(null);
  const change = useChange(props, () => setTyped(null));
  const save = (words: string) =>
    change.mutate(() =>
      answerOf(
        api.PUT(`${ORDER}/gift-note`, {
          params: { path: { communityId, orderId: order.id } },
          body: { note: words },
        }),
      ),
    );
  return (
    <>
      <Button variant="quiet" title={orders.change.note} onPress={() => setTyped(note)} />
      <Sheet
        open={typed !== null}
        title={orders.change.note}
        onClose={() => setTyped(null)}
        footer={
          <Button
            send
            title={orders.change.save}
            loading={change.isPending}
            onPress={() => save((typed ?? '').trim())}
          />
        }
      >
        <TextField
          multiline
          autoFocus
          label={gift.parcel.note}
          value={typed ?? ''}
          onChangeText={setTyped}
          maxLength={200}
        />
      </Sheet>
    </>
  );
}
