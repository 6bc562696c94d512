import { lazyPart } from '@/core/boot/lazyPart';
import { useDeletionNotice } from '@/core/session/sessionNotices';
import { useStrings } from '@/core/locale/useStrings';
import { ModalWindow } from '@/kit/dialogs/ModalWindow';

const DeletionScheduled = lazyPart(async () => (await import('./DeletionScheduled')).DeletionScheduled);

/** Tells a signed-out person that support is about to delete their account, once a sign-in has learnt it. */
export function DeletionScheduledHost() {
  const { title } = useStrings().deletionScheduled;
  const { notice, set } = useDeletionNotice();
  if (!notice) return null;
  const close = () => set(null);
  return (
    <ModalWindow open label={title} animation="slide" onClose={close}>
      <DeletionScheduled key={notice.contestToken} {...notice} onClose={close} />
    </ModalWindow>
  );
}
