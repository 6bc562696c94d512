/*
 * Turns a batch and its session into the view that the class sheet draws. Whether the member has
 * joined decides the wording of the lead and whether there is a second button, which saves the
 * class to the calendar.
 */
import { asInIndia } from '@/contract/agreed/indiaDates';
import type { BatchSession } from '@/contract/batches';
import { weekday } from '@/core/format/dates/dayWords';
import { dotted } from '@/core/format/dotted';
import { inIndia } from '@/core/format/inIndia';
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
  const { location } = session;
  // With a location the start is turned into India's time, and the time further down is worded to
  // match through inIndia. An online class keeps its start as the session gives it.
  const at = location ? asInIndia(session.startsAt) : session.startsAt;
  const { online, seeBatch } = strings.nicheA.today;
  const toPay = batch.mustPay && strings.yourDay.toPay;
  const lead = joined ? dotted(words.yours, participantName, toPay) : dotted(captions.next_class, words.open);
  // Built in every case but offered only to those who have joined. A failed save ends in a toast,
  // so no rejected promise is left unhandled.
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
      at,
      word: weekday(at, { locale }),
      lead,
      title: batch.name,
      time: location ? inIndia(timeOf(at), strings) : timeOf(at),
      place: location ?? online,
      rest: toldNext ? words.told : (session.topic ?? undefined),
    },
    minis: [{ title: seeBatch, go: to(`batches/${batch.id}`) }, ...(joined ? [save] : [])],
  };
}
