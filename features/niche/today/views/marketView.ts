/*
 * Builds the card of a market note. The day of posting decides much of it: on that day, by India's
 * date, the snapshot supplies the tiles and may supply the body; afterwards the rationale is left
 * and the date joins the time in the kick. A reader outside the team also gets a button to write
 * to the creator.
 */
import { indiaDate } from '@/contract/agreed/indiaDates';
import type { AlertPost, MarketNote } from '@/contract/alertPosts';
import { dotted } from '@/core/format/dotted';
import { firstName } from '@/core/format/firstName';
import { shortDate, timeOf } from '@/core/format/shortDate';
import { endText } from '@/core/posts/alertFigures';

import { noteTitle } from '../../widgets/sources/alertItem';
import { type ItemScene } from '../../widgets/sources/ItemScene';
import type { TodayView } from './TodayView';

/**
 * The sign is written out: 1.5 gives +1.5% in green, and -1.5 is made positive and put behind a
 * typographic minus, in red. Zero has neither sign nor tone.
 */
function change(percent: number) {
  if (percent === 0) return { value: '0%' };
  return percent > 0
    ? ({ value: `+${percent}%`, tone: 'green' } as const)
    : ({ value: `−${-percent}%`, tone: 'red' } as const);
}

/** The latest market note. Its figures count only on the day that it was posted. */
export function marketView(
  alert: AlertPost,
  note: MarketNote,
  creatorName: string,
  scene: ItemScene,
): TodayView {
  const { now, isTeam, strings, to } = scene;
  const words = strings.nicheA.today;
  const isOfToday = indiaDate(Date.parse(alert.publishedAt)) === indiaDate(now);
  const snapshot = isOfToday ? note.snapshot : undefined;
  const time = timeOf(alert.publishedAt);
  // An empty snapshot line gives way to the rationale, just as a missing one does.
  const body = snapshot?.line || note.rationale;
  return {
    // A time alone would pass an old view of the market off as today's.
    kick: dotted(words.marketKick(time), !isOfToday && shortDate(alert.publishedAt)),
    title: dotted(noteTitle(note, scene), endText(strings.alertPosts, alert, now)),
    body: body ? body.charAt(0).toUpperCase() + body.slice(1) : undefined,
    stats: snapshot && {
      tiles: [
        { value: snapshot.level.toLocaleString('en-IN'), label: note.instrument },
        { ...change(snapshot.changePct), label: words.preOpen },
        ...(snapshot.opensAt ? [{ value: snapshot.opensAt, label: words.opens }] : []),
      ],
      by: words.postedBy(creatorName, time.toLowerCase()),
    },
    note: {
      text: note.label ? words.marketLine(creatorName, note.label) : alert.disclaimer || words.researchOnly,
    },
    minis: [
      { title: words.readNote, go: to(`alerts/${alert.messageId}`) },
      ...(isTeam ? [] : [{ title: words.ask(firstName(creatorName)), go: to('dm') }]),
    ],
  };
}
