import type { Test, TestMarking } from '@/contract/tests';
import { platformTime } from '@/core/clock/platformTime';
import { weekday } from '@/core/format/dates/dayWords';
import { dotted } from '@/core/format/dotted';
import { shortDate, shortDateTime, timeOf } from '@/core/format/shortDate';
import type { Strings } from '@/strings/Strings';

/** Marks may be thirds. */
export const num = (value: number) => String(Math.round(value * 100) / 100);

export const scoreText = (score: number, _marking?: TestMarking) => num(score);

/** "Sat 3 Jan" */
export const dayDate = (iso: string, locale: string) => `${weekday(iso, { locale })} ${shortDate(iso)}`;

/** "7:05 pm" today, else "Sat 3 Jan, 7:05 pm". */
export function soonLabel(iso: string, locale: string, now = platformTime()) {
  const isToday = new Date(iso).toDateString() === new Date(now).toDateString();
  return isToday ? timeOf(iso) : `${dayDate(iso, locale)}, ${timeOf(iso)}`;
}

export const whenLabel = (iso: string | null) => (iso ? shortDateTime(iso) : '');

export const markLabel = ({ correct, wrong }: TestMarking, { marks }: Strings['tests']) =>
  marks(num(correct), wrong === 0 ? null : num(Math.abs(wrong)));

export const factsLine = (
  test: Pick<Test, 'questionCount' | 'durationS' | 'marking'>,
  words: Strings['tests'],
) =>
  dotted(words.questions(test.questionCount), words.minutes(test.durationS), markLabel(test.marking, words));
