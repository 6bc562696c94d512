/*
 * Draws the row for a recording that exists. With a link it offers a button to watch; without one
 * it only says who the recording is for.
 */
import { firstWords } from '@/core/format/firstWords';
import { shortUntil } from '@/core/format/inIndia';
import { useStrings } from '@/core/locale/useStrings';
import { KitTile } from '@/kit/cards/KitTile';
import { Row } from '@/kit/rows/Row';

import { WatchRecordingMini } from './WatchRecordingMini';

interface RecordingRowProps {
  url?: string | null;
  /**
   * Can be true while the link is missing, so the two are checked apart.
   */
  has: boolean;
  host: string;
  /** The last day on which it can be watched. No other row names it, and then it is gone. */
  until?: string | null;
}

export function RecordingRow({ url, has, host, until }: RecordingRowProps) {
  const {
    community: { events },
    eventsMore,
  } = useStrings();
  const { state } = events;
  if (!has) return null;
  // The last day takes the place of the title only when there is also a link to watch.
  return (
    <Row
      wrap
      leading={<KitTile icon="video" tone="violet" />}
      title={url && until ? eventsMore.recordingUntil(shortUntil(until)) : state.recording}
      meta={url ? state.recordingAdded(firstWords(host) || host) : state.recordingHolders}
      right={url ? <WatchRecordingMini short url={url} /> : null}
    />
  );
}
