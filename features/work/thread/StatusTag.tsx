/*
 * Shows a request's status as a coloured tag; an unpaid balance takes the place of the status
 * altogether.
 */
import type { WorkRequestStatus } from '@/contract/workRequests';
import { useStrings } from '@/core/locale/useStrings';
import { Tag } from '@/kit/marks/Tag';

import { STATUS_TONE } from './workStatus';

interface StatusTagProps {
  status: WorkRequestStatus;
  balanceUnpaid?: boolean;
  parcel?: boolean;
}

export function StatusTag({ status, balanceUnpaid = false, parcel = false }: StatusTagProps) {
  const { work } = useStrings();
  if (balanceUnpaid) return <Tag label={work.balanceUnpaid} tone="gold" />;
  // Only the word changes for a parcel; the tone still follows the status.
  const label = parcel && status === 'delivered' ? work.mto.shipped : work.status[status];
  return <Tag label={label} tone={STATUS_TONE[status]} />;
}
