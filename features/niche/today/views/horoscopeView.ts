/*
 * Splits a reading into a title and a body, adds the lucky colour and number to the body, and
 * offers a consult only when there is somebody to ask.
 */
import type { OwnReading } from '../../widgets/sources/Found';
import type { ItemScene } from '../../widgets/sources/ItemScene';
import type { TodayView } from './TodayView';

/** The reading's first sentence is the title. `asks`: whom a consult can be had with, where they are sold. */
export function horoscopeView(
  { sign, text, details }: OwnReading,
  asks: string | null,
  { strings, to }: ItemScene,
): TodayView {
  const words = strings.nicheA.today;
  // "Good day. Rest well." splits at index 8 into "Good day" and "Rest well." A mark with no space
  // after it does not split, so 7.5 stays whole.
  const end = text.search(/[.!?।]\s/);
  const body = [
    end >= 0 && text.slice(end + 1).trim(),
    details?.colour && words.luckyColour(details.colour),
    typeof details?.number === 'number' && words.luckyNumber(details.number),
  ];
  return {
    kick: words.yourDay(strings.lightKinds.horoscope.signs[sign]),
    title: end < 0 ? text : text.slice(0, end),
    body: body.filter(Boolean).join(' ') || undefined,
    minis: [
      { title: words.readToday, go: to('horoscope') },
      { title: words.changeSign, go: to('horoscope') },
      ...(asks ? [{ title: words.ask(asks), go: to('consult') }] : []),
    ],
  };
}
