/*
 * Decides which of two windows, if any, tells a person about a deletion. A date in
 * useDeletionPlan, put there by planDeletion, wins over a notice from the session store, and with
 * neither nothing is drawn.
 */
import { lazyPart } from '@/core/boot/lazyPart';
import { useStrings } from '@/core/locale/useStrings';
import { useDeletionNotice, useSessionEnded } from '@/core/session/sessionNotices';
import { ModalWindow } from '@/kit/dialogs/ModalWindow';

import { useDeletionPlan } from './deletionPlan';

const DeletionScheduled = lazyPart(async () => (await import('./DeletionScheduled')).DeletionScheduled);
const SignedOutScheduled = lazyPart(async () => (await import('./SignedOutScheduled')).SignedOutScheduled);

/** Tells a signed-out person that their account goes: because they asked for it, or because support closed it. */
export function DeletionScheduledHost() {
  const { title } = useStrings().deletionScheduled;
  const { notice, set } = useDeletionNotice();
  const purgeAfter = useDeletionPlan((plan) => plan.purgeAfter);
  if (purgeAfter) {
    // Drops the news of the ended sign-in before the date, because the subscriber in deletionPlan
    // only holds that news back while a date is set.
    const close = () => {
      useSessionEnded.getState().set(null);
      useDeletionPlan.setState({ purgeAfter: null });
    };
    return (
      <ModalWindow open label={title} onClose={close}>
        <SignedOutScheduled purgeAfter={purgeAfter} onClose={close} />
      </ModalWindow>
    );
  }
  if (!notice) return null;
  const close = () => set(null);
  // The token as key gives another notice a fresh component; without it, the success or error of
  // the previous contest would still be on the screen.
  return (
    <ModalWindow open label={title} animation="slide" onClose={close}>
      <DeletionScheduled key={notice.contestToken} {...notice} onClose={close} />
    </ModalWindow>
  );
}
