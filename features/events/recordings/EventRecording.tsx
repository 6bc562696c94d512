/*
 * Decides which row about a recording an event's page shows, if any. The notice of an expired
 * recording is tried first; then come the conditions for showing nothing; last the choice between
 * the row for somebody who missed the event and the plain one.
 */
import type { Event } from '@/contract/event';
import { useTimely } from '@/core/clock/useTimely';
import { useStrings } from '@/core/locale/useStrings';
import { Card } from '@/kit/cards/Card';
import { KitTile } from '@/kit/cards/KitTile';
import { Row } from '@/kit/rows/Row';

import { recordingLine } from '../facts/factWords';
import { MissedItRow } from './MissedItRow';
import { recordingOpen } from './recordingOpen';
import { RecordingRow } from './RecordingRow';

/** What there is to watch of an event; nothing where no recording is there or to be expected. */
export function EventRecording({ event, host }: { event: Event; host: string }) {
  const strings = useStrings();
  const { recordingUrl, recordingBy, recordingUntil, hasRecording, myTicket } = event;
  const isOpen = useTimely((now) => recordingOpen(event, now));
  const isExpected = event.kind === 'online' || Boolean(recordingBy ?? event.recordingDays);
  // Completed is not enough: the call's session must be null as well, and undefined does not
  // count.
  const isOver = event.status === 'completed' && event.callSessionId === null;
  const missed = isOver && myTicket?.status === 'confirmed' && !myTicket.checkedInAt;
  const closed =
    event.recordingExpired && myTicket?.status === 'confirmed' && recordingLine(event, strings, Infinity);
  if (closed)
    return (
      <Card kind="list">
        <Row wrap leading={<KitTile icon="video" tone="violet" />} {...closed} />
      </Card>
    );
  // Somebody who missed an online event gets a row even before there is a recording. At an event
  // of another kind that takes a promised day or a number of recording days.
  if (!isOpen || event.recordingExpired || !(hasRecording || (missed && isExpected))) return null;
  return (
    <Card kind="list">
      {missed ? (
        <MissedItRow url={recordingUrl} host={host} by={recordingBy} until={recordingUntil} />
      ) : (
        <RecordingRow url={recordingUrl} has={hasRecording} host={host} until={recordingUntil} />
      )}
    </Card>
  );
}
