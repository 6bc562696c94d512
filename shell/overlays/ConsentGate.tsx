import { lazy, Suspense } from 'react';

import { useAuth } from '@/core/session/useAuth';

import { UpdatedNote } from '../consent/UpdatedNote';
import { useConsent } from '../consent/useConsent';

const ConsentPage = lazy(async () => ({ default: (await import('../consent/ConsentPage')).ConsentPage }));

/** Asks for consent when the legal texts have changed. */
export function ConsentGate() {
  const signedIn = useAuth(({ status }) => status === 'signedIn');
  const signOut = useAuth((auth) => auth.signOut);
  const { state, documents, ask, accept, later } = useConsent(signedIn);
  if (!signedIn || !state || !ask) return null;

  const onAccept = () => accept.mutate(documents);
  if (ask.kind === 'note')
    return accept.isPending ? null : <UpdatedNote required={documents} onOk={onAccept} />;

  const problem = accept.error ?? later.error;
  return (
    <Suspense fallback={null}>
      <ConsentPage
        documents={documents}
        isFirst={state.accepted.length === 0}
        deadline={ask.deadline}
        sending={accept.isPending}
        problem={problem?.message}
        onAccept={onAccept}
        onLater={ask.canWait ? () => later.mutate(documents) : undefined}
        onSignOut={() => void signOut()}
      />
    </Suspense>
  );
}
