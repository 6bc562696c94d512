import { useInfiniteQuery, useQuery } from '@tanstack/react-query';

import { useMyCommunities } from '@/core/communities/useMyCommunities';
import { dotted } from '@/core/format/dotted';
import { refundedWords } from '@/core/format/refunded';
import { rupees } from '@/core/format/rupees';
import { shortDate } from '@/core/format/shortDate';
import { useStrings } from '@/core/locale/useStrings';
import { myOrdersFromQuery, purchaseOrdersQuery } from '@/core/queries/orders';
import { PickRow } from '@/kit/rows/PickRow';

interface OrderFieldProps {
  communityId: string;
  value: string | null;
  /** With the community that sold it. */
  onPick: (orderId: string | null, communityId: string) => void;
}

/** Which of my orders the request is about. It need not be any; one from elsewhere goes to whoever sold that. */
export function OrderField({ communityId, value, onPick }: OrderFieldProps) {
  const strings = useStrings();
  const { help } = strings;
  const { all } = useMyCommunities();
  const here = useQuery(myOrdersFromQuery(communityId)).data ?? [];
  const latest = useInfiniteQuery(purchaseOrdersQuery()).data?.pages[0]?.orders ?? [];
  const elsewhere = latest.filter(
    (order) => order.paidAt && (order.communityId ?? communityId) !== communityId,
  );
  const orders = [...here, ...elsewhere];
  if (!orders.length) return null;
  const options = orders.map(({ id, items, createdAt, communityId: soldBy, sellerName, ...paid }) => ({
    key: id,
    label: items.map(({ name }) => name).join(', '),
    subtitle: dotted(
      rupees(paid.totalPaise),
      refundedWords(paid.refundedPaise, strings),
      shortDate(createdAt),
      soldBy !== communityId && (all.find((community) => community.id === soldBy)?.name ?? sellerName),
    ),
  }));
  return (
    <PickRow
      label={help.order}
      value={value ?? ''}
      options={[...options, { key: '', label: help.noOrder }]}
      onPick={(id) => onPick(id || null, orders.find((order) => order.id === id)?.communityId ?? communityId)}
    />
  );
}
