import type { BatchSession } from '@/contract/batches';
import { weekday } from '@/core/format/dates/dayWords';
import { dotted } from '@/core/format/dotted';
import { timeOf } from '@/core/format/shortDate';
import { saveClassToCalendar } from '@/features/batches/saveClassToCalendar';
import { showToast } from '@/kit/dialogs/showToast';

import { type ItemScene } from '../../widgets/sources/ItemScene';
import type { BatchWidgetData } from '../../widgets/useBatchWidget';
import type { TodayMini, TodayView } from './TodayView';

/** The next class of the member's batch, or of one that they could join. */
export function classView(
  { batch, joined, participantName, toldNext }: BatchWidgetData,
  session: BatchSession,
  locale: string,
  { communityId, strings, to }: ItemScene,
): TodayView {
  const { batch: words, captions } = strings.widgetCard;
  const { addToCalendar } = strings.batches;
  const { online, seeBatch } = strings.nicheA.today;
  const lead = joined ? dotted(words.yours, participantName) : dotted(captions.next_class, words.open);
  const save: TodayMini = {
    title: addToCalendar,
    icon: 'cal',
    go: () =>
      void saveClassToCalendar(communityId, batch.id, session.id, addToCalendar).catch((error: Error) =>
        showToast(error),
      ),
  };
  return {
    kick: lead,
    title: batch.name,
    body: session.topic ?? undefined,
    cal: {
      at: session.startsAt,
      word: weekday(session.startsAt, { locale }),
      lead,
      title: batch.name,
      time: timeOf(session.startsAt),
      place: session.location ?? online,
      rest: toldNext ? words.told : (session.topic ?? undefined),
    },
    minis: [{ title: seeBatch, go: to(`batches/${batch.id}`) }, ...(joined ? [save] : [])],
  };
}
