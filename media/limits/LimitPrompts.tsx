/*
 * Draws whichever upload refusal the limit store holds: the day sheet while `day` is set,
 * otherwise a dialog for `shown`, otherwise nothing.
 */
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { Dialog } from '@/kit/dialogs/Dialog';

import { DayUsedSheet } from './DayUsedSheet';
import { useLimitStore } from './limitStore';

/** One at a time: today's rest comes first. */
export function LimitPrompts() {
  const { shown, day } = useLimitStore();
  const { upload } = useStrings().states;
  if (day) return <DayUsedSheet {...day} />;
  if (!shown) return null;
  const close = () => useLimitStore.setState({ shown: null });
  const pickAnother = () => {
    // Cleared before the callback runs: if that records a new refusal, a later clear would wipe it
    // out.
    close();
    shown.pickAnother?.();
  };
  return (
    <Dialog title={shown.title} body={shown.body}>
      {shown.pickAnother ? <Button title={upload.pickAnother} onPress={pickAnother} /> : null}
      <Button title={upload.ok} variant="quiet" onPress={close} />
    </Dialog>
  );
}
