import type { BatchDetail } from '@/contract/batches';
import { shortDate } from '@/core/format/shortDate';
import { useStrings } from '@/core/locale/useStrings';
import { Note } from '@/kit/cards/Note';

/** Beside all that is paid for a class which its member has to leave with their plan for the community. */
export function ClosesToMe({ batch: { closesToMe } }: { batch: Pick<BatchDetail, 'closesToMe'> }) {
  const { paySheet } = useStrings().community;
  return closesToMe ? <Note kitIcon="info" text={paySheet.closesToYou(shortDate(closesToMe))} /> : null;
}
