import { useQuery } from '@tanstack/react-query';

import { rupees } from '@/core/format/rupees';
import { shortDate } from '@/core/format/shortDate';
import { useStrings } from '@/core/locale/useStrings';
import { myOrdersFromQuery } from '@/core/queries/orders';
import { PickRow } from '@/kit/rows/PickRow';

interface OrderFieldProps {
  communityId: string;
  value: string | null;
  onPick: (orderId: string | null) => void;
}

/** Which of my orders the request is about. It need not be any. */
export function OrderField({ communityId, value, onPick }: OrderFieldProps) {
  const { help } = useStrings();
  const orders = useQuery(myOrdersFromQuery(communityId)).data;
  if (!orders?.length) return null;
  const options = orders.map(({ id, items, totalPaise, createdAt }) => ({
    key: id,
    label: items.map(({ name }) => name).join(', '),
    subtitle: `${rupees(totalPaise)} · ${shortDate(createdAt)}`,
  }));
  return (
    <PickRow
      label={help.order}
      value={value ?? ''}
      options={[...options, { key: '', label: help.noOrder }]}
      onPick={(id) => onPick(id || null)}
    />
  );
}
