/*
 * Gives those who run a live session their controls. useRunLive sends the start or the end and
 * writes the returned session into the cache, from where the page draws its next state. HostCard
 * does not make that mutation itself but gets it from its parent, and arranges four blocks around
 * it: the ingest address, the buttons, the switch and whatever the parent passes as children.
 * Their order depends on whether the film can already be watched.
 */
import { useQueryClient } from '@tanstack/react-query';
import { Fragment, type ReactNode, useEffect, useState } from 'react';

import type { LiveSession } from '@/contract/live';
import { lazyPart } from '@/core/boot/lazyPart';
import { useStrings } from '@/core/locale/useStrings';
import { liveListQuery, liveSessionQuery } from '@/core/queries/live';
import { useMutation } from '@/core/writes/useMutation';
import { showAlert } from '@/device/alert';
import { copyText } from '@/device/links/clipboard';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { showToast } from '@/kit/dialogs/showToast';
import { Text } from '@/kit/text/Text';

import { IngestRow } from './IngestRow';
import { endLive, startLive } from './liveCalls';
import { isTrial } from './upcomingLive';

const WhatsOnSwitch = lazyPart(async () => (await import('@/features/studio/WhatsOnSwitch')).WhatsOnSwitch);

const COPIED_MS = 2000;

/** Starts or ends a session; the answer is what the page shows next. */
export function useRunLive(session: LiveSession) {
  const client = useQueryClient();
  return useMutation({
    mutationFn: (step: 'start' | 'end') => (step === 'start' ? startLive(session) : endLive(session)),
    // The answer is the full session, so it replaces the cached one without another request. The
    // list is only marked stale.
    onSuccess(next) {
      client.setQueryData(liveSessionQuery(session.id).queryKey, next);
      void client.invalidateQueries({ queryKey: liveListQuery(session.communityId).queryKey });
    },
    onError: (error) => showToast(error, { tone: 'failed', icon: 'alert' }),
  });
}

interface HostCardProps {
  session: LiveSession;
  /**
   * Passed in because LiveHost also ends the session from its question on leaving; with one
   * mutation, the buttons here show that call as pending too.
   */
  run: ReturnType<typeof useRunLive>;
  /** What people see and write while it runs. */
  children: ReactNode;
}

/** What those who run a session need: where the picture goes, and the buttons for its start and end. */
export function HostCard({ session, run, children }: HostCardProps) {
  const { reels, common } = useStrings();
  const words = reels.session;
  // Holds the label of the row copied last, so one state serves both rows and at most one shows
  // its tick. The labels must differ for this to work.
  const [copied, setCopied] = useState<string | null>(null);
  // Copying the other row clears the running timer and starts a new one. Copying the same row
  // again leaves the state as it is, so its tick still goes 2 seconds after the first press.
  useEffect(() => {
    if (!copied) return undefined;
    const timer = setTimeout(() => setCopied(null), COPIED_MS);
    return () => clearTimeout(timer);
  }, [copied]);
  const row = (label: string, value: string, secret = false) => (
    <IngestRow
      label={label}
      value={value}
      secret={secret}
      copied={copied === label}
      onCopy={() => void copyText(value).then((done) => done && setCopied(label))}
    />
  );
  // What is shown in a class is kept as its replay.
  const film = session.partOf === null ? words.keptInCourse : session.partOf === 'event' && words.notKept;
  // A trial ends at once; any other session asks first.
  const askToEnd = () =>
    isTrial(session)
      ? run.mutate('end')
      : showAlert(`${words.end}?`, words.endBody, [
          { text: common.cancel, style: 'cancel' },
          { text: words.end, style: 'destructive', onPress: () => run.mutate('end') },
        ]);
  // Calling off sends the same 'end' step as ending does. Only the question's words differ.
  const askToCallOff = () =>
    showAlert(`${words.callOff}?`, words.callOffBody, [
      { text: common.cancel, style: 'cancel' },
      { text: words.callOff, style: 'destructive', onPress: () => run.mutate('end') },
    ]);
  // Without ingest data this block is empty. For a session that belongs to something other than an
  // event, film is false and the filter drops it, leaving ingestBody alone.
  const address = session.ingest && (
    <Fragment key="address">
      <Card kind="list" divided>
        {row(words.server, session.ingest.url)}
        {row(words.streamKey, session.ingest.streamKey, true)}
      </Card>
      <Text variant="m">{[words.ingestBody, film].filter(Boolean).join(' ')}</Text>
    </Fragment>
  );
  // A live session has one button, so isPending is enough for its spinner. Before the start there
  // can be two, and run.variables tells which one was pressed: that one spins while both are
  // disabled.
  const buttons = (
    <Fragment key="buttons">
      {session.status === 'live' ? (
        <Button variant="secondary" title={words.end} loading={run.isPending} onPress={askToEnd} />
      ) : (
        <>
          <Button
            kitIcon="video"
            title={words.start}
            loading={run.isPending && run.variables === 'start'}
            disabled={run.isPending}
            onPress={() => run.mutate('start')}
          />
          {session.partOf === null ? (
            <Button
              variant="quiet"
              title={words.callOff}
              loading={run.isPending && run.variables === 'end'}
              disabled={run.isPending}
              onPress={askToCallOff}
            />
          ) : null}
        </>
      )}
    </Fragment>
  );
  // The blocks are returned as an array and change places when the film comes in. Their keys let
  // React move them instead of mounting them anew, so state inside the children survives.
  const find = <WhatsOnSwitch key="find" communityId={session.communityId} kind="live" id={session.id} />;
  const room = <Fragment key="room">{children}</Fragment>;
  // Once the film comes in, its host looks at what people write.
  return session.status === 'live' && session.playbackUrl
    ? [buttons, room, address, find]
    : [address, buttons, find, room];
}
