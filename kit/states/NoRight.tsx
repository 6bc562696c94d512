import { useStrings } from '@/core/locale/useStrings';

import { EmptyState } from './EmptyState';

interface NoRightProps {
  /** What the person can do instead. */
  action?: string;
  onAction?: () => void;
  bare?: boolean;
  tight?: boolean;
}

/** Stands in the place of what the person's role in the team does not open. */
export function NoRight(props: NoRightProps) {
  const { noRight, noRightBody } = useStrings().offline;
  return <EmptyState {...props} kitIcon="lock" title={noRight} body={noRightBody} />;
}
