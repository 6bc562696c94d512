import type { IntakeAnswer, IntakeAnswerItem } from '@/contract/intake';
import { ampm } from '@/core/format/callTime';
import { weekdayDay } from '@/core/format/dates/dayWords';
import { shortDate } from '@/core/format/shortDate';

/** "Mon 9 Mar, 6:30 pm"; a whole hour goes without its minutes. */
export function callTime(iso: string) {
  const time = new Date(iso);
  return `${weekdayDay(time)}, ${ampm(`${time.getHours()}:${time.getMinutes()}`)}`;
}

interface MetaWords {
  consultChat: string;
  forMeta: (title: string, time: string) => string;
}

/** What an answer was given for, and when. */
export function answerMeta(
  { forItem, updatedAt }: Pick<IntakeAnswer, 'forItem' | 'updatedAt'>,
  words: MetaWords,
) {
  if (!forItem) return shortDate(updatedAt);
  const { kind, title, at } = forItem;
  return words.forMeta(title ?? words.consultChat, kind === 'booking' ? callTime(at) : shortDate(at));
}

const fold = (text: string) => text.trim().toLowerCase();

/** What is shown of an answer: a name that stands above it already is left out. */
export function shownItems(items: readonly IntakeAnswerItem[], name: string) {
  const kept = items.filter(
    ({ value, required, deleted }) => required || deleted || (value !== null && value !== ''),
  );
  const others = kept.filter(
    ({ type, value }) => type !== 'text' || typeof value !== 'string' || fold(value) !== fold(name),
  );
  return others.length > 0 ? others : kept;
}
