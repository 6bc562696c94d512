/*
 * Shows the short-notice dialog or the phone number sheet, whichever the flow's step names, and
 * neither at another step. It keeps no state: every answer calls back into the flow, which moves
 * the step and thereby opens or closes the two.
 */
import { useStrings } from '@/core/locale/useStrings';
import { useAuth } from '@/core/session/useAuth';
import { ShareNumberSheet } from '@/features/events/calls/ShareNumberSheet';
import { Button } from '@/kit/buttons/Button';
import { ModalDialog } from '@/kit/dialogs/ModalDialog';

import type { BookingFlow } from './useBookingFlow';

/** What may be asked between choosing a time and paying. */
export function BookingQuestions({
  flow,
  creator,
  when,
}: {
  flow: BookingFlow;
  creator: string;
  when: string;
}) {
  const { book } = useStrings().calls;
  const phone = useAuth(({ session }) => session?.account.phone);
  // The step is read once, so that testing `at` for 'soon' also gives access to `hours`, which no
  // other step has.
  const { step } = flow;
  return (
    <>
      {step.at === 'soon' ? (
        <ModalDialog
          open
          onClose={flow.back}
          icon="clock"
          title={book.soonTitle}
          body={book.soonBody(creator, step.hours, when)}
        >
          <Button title={book.soonYes} onPress={flow.keepTime} />
          <Button variant="quiet" title={book.soonNo} onPress={flow.back} />
        </ModalDialog>
      ) : null}
      <ShareNumberSheet
        open={step.at === 'number'}
        onClose={flow.back}
        creator={creator}
        phone={phone ?? ''}
        onShare={() => flow.toPayStep(true)}
        onSkip={() => flow.toPayStep(false)}
      />
    </>
  );
}
