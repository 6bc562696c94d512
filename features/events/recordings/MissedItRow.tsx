/*
 * Tells somebody who missed an event whether the recording can be watched or when it will come.
 * The hook picks the words and the action, and the component lays them out in a row.
 */
import { useDay } from '@/core/clock/useTimely';
import { firstWords } from '@/core/format/firstWords';
import { shortUntil } from '@/core/format/inIndia';
import { useLocale } from '@/core/locale/useLocale';
import { useStrings } from '@/core/locale/useStrings';
import { openInBrowser } from '@/device/links/openInBrowser';
import { Button } from '@/kit/buttons/Button';
import { KitTile } from '@/kit/cards/KitTile';
import { Row } from '@/kit/rows/Row';

import { dueLabel } from '../eventWhen';

interface MissedIt {
  url?: string | null;
  host: string;
  /** The day for which it is promised. */
  by?: string | null;
  until?: string | null;
}

export function useMissedIt({ url, host, by, until }: MissedIt) {
  const {
    community: { events },
    eventsMore,
  } = useStrings();
  const { state } = events;
  const locale = useLocale();
  const now = useDay();
  // The last day is added only where one is given.
  const ready = until
    ? `${state.recordingReady} · ${eventsMore.recordingUntil(shortUntil(until))}`
    : state.recordingReady;
  // Shown while there is no link: the promised day if there is one, else a line that names the
  // host. The full name steps in where firstWords gives nothing.
  const awaited = by
    ? eventsMore.recordingBy(dueLabel(by, locale, now))
    : state.recordingLater(firstWords(host) || host);
  return {
    title: state.missedIt,
    meta: url ? ready : awaited,
    watchLabel: url ? state.watch : null,
    // The handler exists without a link too, so it checks again before it opens anything.
    onWatch: () => {
      if (url) void openInBrowser(url);
    },
  };
}

export function MissedItRow(props: MissedIt) {
  const { title, meta, watchLabel, onWatch } = useMissedIt(props);
  return (
    <Row
      wrap
      leading={<KitTile icon="video" tone="violet" />}
      title={title}
      meta={meta}
      right={watchLabel ? <Button variant="mini" title={watchLabel} onPress={onWatch} /> : null}
    />
  );
}
