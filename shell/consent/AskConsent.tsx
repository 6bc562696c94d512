import { useErrorText } from '@/core/api/useErrorText';
import { useProbeOverlay } from '@/core/launch/launchProbe';
import { useAuth } from '@/core/session/useAuth';
import { useIsLocked } from '@/core/session/useLock';
import { showToast } from '@/kit/dialogs/showToast';

import { ConsentPage } from './ConsentPage';
import { UpdatedNote } from './UpdatedNote';
import { useConsent } from './useConsent';

/** Asks for consent on a page that covers the app, or in a note over it. */
export function AskConsent() {
  const isLocked = useIsLocked();
  const signOut = useAuth((auth) => auth.signOut);
  const { state, documents, ask, accept, later } = useConsent();
  const explain = useErrorText();
  useProbeOverlay('consent', ask !== null);
  // Somebody else could agree to them above the lock.
  if (!state || !ask || isLocked) return null;

  if (ask.kind === 'note') {
    const onOk = () => accept.mutate(documents, { onError: (error) => showToast(error) });
    return accept.isPending ? null : <UpdatedNote required={documents} onOk={onOk} />;
  }

  const problem = accept.error ?? later.error;
  return (
    <ConsentPage
      documents={documents}
      isFirst={state.accepted.length === 0}
      deadline={ask.deadline}
      sending={accept.isPending}
      problem={problem ? explain(problem) : undefined}
      onAccept={() => accept.mutate(documents)}
      onLater={ask.canWait ? () => later.mutate(documents) : undefined}
      onSignOut={() => void signOut()}
    />
  );
}
