import { shortUntil } from '@/core/format/inIndia';
import { useStrings } from '@/core/locale/useStrings';
import { Note } from '@/kit/cards/Note';

/** Beside all that is paid for a class which its member has to leave with their plan for the community. */
export function ClosesToMe({ at }: { at: string }) {
  const { paySheet } = useStrings().community;
  return <Note kitIcon="info" text={paySheet.closesToYou(shortUntil(at))} />;
}
