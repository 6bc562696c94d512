import { useSessionEnded } from '@/core/session/sessionNotices';
import { useStrings } from '@/core/locale/useStrings';

import { AuthNote } from '../page/AuthNote';

/** Why a person who was signed in has to do so again. */
export function SessionEndedNote() {
  const { signIn } = useStrings();
  const ended = useSessionEnded((state) => state.ended);
  if (!ended) return null;
  const { elsewhere, devices } = { elsewhere: signIn.endedElsewhere, devices: signIn.endedDevices };
  const body = ended.reason ? { elsewhere, devices }[ended.reason] : signIn.ended;
  return <AuthNote title={signIn.endedTitle} body={body} />;
}
