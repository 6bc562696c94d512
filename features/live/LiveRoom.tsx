import { useQuery, useQueryClient } from '@tanstack/react-query';
import { type ReactNode, useState } from 'react';

import type { LiveSession } from '@/contract/live';
import { useStrings } from '@/core/locale/useStrings';
import { reelProvidersQuery } from '@/core/queries/reels';
import { channels } from '@/core/realtime/channels';
import { useChannel } from '@/core/realtime/useChannel';
import { showAlert } from '@/device/alert';
import { Button } from '@/kit/buttons/Button';
import { useLeaveQuestion } from '@/kit/layout/useLeaveQuestion';
import { lateSheet } from '@/kit/sheet/lateSheet';

import { applyLiveEvent } from './applyLiveEvent';
import { HostCard, useRunLive } from './HostCard';
import { useLiveComments } from './liveReads';
import { LiveTalk } from './LiveTalk';
import { isTrial } from './upcomingLive';
import { VendorNote } from './VendorNote';

const TipSheet = lateSheet(async () => (await import('./TipSheet')).TipSheet);

const runsIt = ({ viewer }: LiveSession) => viewer.host || viewer.staff;

/** Follows a session while its page is open, from before its start to its end. */
export function useLiveNews(session: LiveSession | undefined) {
  const client = useQueryClient();
  useChannel(
    session && channels.live(session.id),
    (event) => session && applyLiveEvent(client, session, event),
  );
}

/**
 * For those who run the session: its start and end, around what all see. Its host is asked what becomes of it on leaving;
 * others of the team often only watch.
 */
export function LiveHost({ session, children }: { session: LiveSession; children?: ReactNode }) {
  const { reels, common } = useStrings();
  const words = reels.session;
  const run = useRunLive(session);
  useLeaveQuestion(session.viewer.host && session.status === 'live', ({ go, stay }) =>
    showAlert(words.leaveTitle, isTrial(session) ? undefined : words.leaveBody, [
      { text: words.keepRunning, onPress: go },
      {
        text: words.end,
        style: 'destructive',
        onPress: () => void run.mutateAsync('end').then(go, stay),
      },
      { text: common.cancel, style: 'cancel', onPress: stay },
    ]),
  );
  if (!runsIt(session)) return children;
  return (
    <HostCard session={session} run={run}>
      {children}
    </HostCard>
  );
}

/** Who holds a session reads only after its end what was said, and who gave what. */
export function LiveSaid({ session }: { session: LiveSession }) {
  const isMine = runsIt(session);
  const said = useLiveComments(isMine ? session.id : null).data;
  return isMine && said?.length !== 0 ? <LiveTalk session={session} /> : null;
}

/** Below the film: the way to say thank you, and what people say. */
export function LiveRoom({ session }: { session: LiveSession }) {
  const words = useStrings().reels.session;
  const [isTipping, setTipping] = useState(false);
  const providers = useQuery(reelProvidersQuery(session.communityId)).data;
  return (
    <>
      {session.tipsEnabled && !runsIt(session) ? (
        <Button variant="secondary" kitIcon="gift" title={words.tip} onPress={() => setTipping(true)} />
      ) : null}
      <LiveTalk session={session} />
      <VendorNote what="live" provider={providers?.live} />
      <TipSheet session={session} open={isTipping} onClose={() => setTipping(false)} />
    </>
  );
}
