import { useQuery } from '@tanstack/react-query';

import { useLoadedPart } from '@/core/boot/useLoadedPart';
import { consentsQuery } from '@/core/queries/consents';
import { useAuth } from '@/core/session/useAuth';

const load = () => import('../consent/AskConsent');

/** Asks for consent when the legal texts have changed. What it asks with comes then. */
export function ConsentGate() {
  const signedIn = useAuth(({ status }) => status === 'signedIn');
  const { data } = useQuery({ ...consentsQuery(), enabled: signedIn });
  const isDue = signedIn && data !== undefined && data.due.length > 0;
  const part = useLoadedPart(isDue, load);
  return isDue && part ? <part.AskConsent /> : null;
}
