import type { Event } from '@/contract/event';
import { Card } from '@/kit/cards/Card';

import { MissedItRow } from './MissedItRow';
import { recordingOpen } from './recordingOpen';
import { RecordingRow } from './RecordingRow';

/** What there is to watch of an event; nothing where no recording is there or to be expected. */
export function EventRecording({ event, host }: { event: Event; host: string }) {
  const { recordingUrl, recordingBy, recordingUntil, hasRecording, myTicket } = event;
  const isExpected = event.kind === 'online' || Boolean(recordingBy ?? event.recordingDays);
  const missed = event.status === 'completed' && myTicket?.status === 'confirmed' && !myTicket.checkedInAt;
  if (!recordingOpen(event) || event.recordingExpired || !(hasRecording || (missed && isExpected)))
    return null;
  return (
    <Card kind="list">
      {missed ? (
        <MissedItRow url={recordingUrl} host={host} by={recordingBy} until={recordingUntil} />
      ) : (
        <RecordingRow url={recordingUrl} has={hasRecording} host={host} />
      )}
    </Card>
  );
}
