import { firstWords } from '@/core/format/firstWords';
import { useStrings } from '@/core/locale/useStrings';
import { KitTile } from '@/kit/cards/KitTile';
import { Row } from '@/kit/rows/Row';

import { WatchRecordingMini } from './WatchRecordingMini';

export function RecordingRow({ url, has, host }: { url?: string | null; has: boolean; host: string }) {
  const { state } = useStrings().community.events;
  if (!has) return null;
  return (
    <Row
      wrap
      leading={<KitTile icon="video" tone="violet" />}
      title={state.recording}
      meta={url ? state.recordingAdded(firstWords(host) || host) : state.recordingHolders}
      right={url ? <WatchRecordingMini short url={url} /> : null}
    />
  );
}
