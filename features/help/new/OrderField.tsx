import { queryOptions, useQuery } from '@tanstack/react-query';

import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { typedKey } from '@/core/cache/typedKey';
import { rupees } from '@/core/format/rupees';
import { shortDate } from '@/core/format/shortDate';
import { useStrings } from '@/core/locale/useStrings';
import { PickRow } from '@/kit/rows/PickRow';

const LATEST = 30;

const myOrdersFromQuery = (communityId: string) =>
  queryOptions({
    queryKey: typedKey('me', 'orders', 'from', communityId),
    queryFn: async () => {
      const query = { limit: LATEST, hideAbandoned: true, communityId };
      return (await answerOf(api.GET('/v1/me/orders', { params: { query } }))).orders;
    },
  });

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
