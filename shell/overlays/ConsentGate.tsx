import { useErrorText } from '@/core/api/useErrorText';
import { useLoadedPart } from '@/core/boot/useLoadedPart';
import { useProbeOverlay } from '@/core/launch/launchProbe';
import { useAuth } from '@/core/session/useAuth';
import { useIsLocked } from '@/core/session/useLock';
import { showToast } from '@/kit/dialogs/showToast';

import { UpdatedNote } from '../consent/UpdatedNote';
import { useConsent } from '../consent/useConsent';

const loadPage = () => import('../consent/ConsentPage');

/** Asks for consent when the legal texts have changed. */
export function ConsentGate() {
  const signedIn = useAuth(({ status }) => status === 'signedIn');
  const isLocked = useIsLocked();
  const signOut = useAuth((auth) => auth.signOut);
  const { state, documents, ask, accept, later } = useConsent(signedIn);
  const explain = useErrorText();
  const page = useLoadedPart(ask?.kind === 'page', loadPage);
  useProbeOverlay('consent', signedIn && ask !== null);
  // Somebody else could agree to them above the lock.
  if (!signedIn || !state || !ask || isLocked) return null;

  if (ask.kind === 'note') {
    const onOk = () => accept.mutate(documents, { onError: (error) => showToast(error) });
    return accept.isPending ? null : <UpdatedNote required={documents} onOk={onOk} />;
  }

  if (!page) return null;
  const problem = accept.error ?? later.error;
  return (
    <page.ConsentPage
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
