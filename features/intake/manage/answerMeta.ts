import type { IntakeAnswer, IntakeAnswerItem } from '@/contract/intake';
import { shortDate, threeLetterMonths } from '@/core/format/shortDate';

/** "Mon 9 Mar, 6:30 pm"; a whole hour goes without its minutes. */
export function callTime(iso: string) {
  const time = new Date(iso);
  const day = threeLetterMonths(
    time.toLocaleDateString('en-IN', { weekday: 'short', day: 'numeric', month: 'short' }),
  ).replace(',', '');
  const hour = time.getHours();
  const minutes = time.getMinutes();
  const clock = `${hour % 12 || 12}${minutes ? `:${String(minutes).padStart(2, '0')}` : ''}`;
  return `${day}, ${clock} ${hour < 12 ? 'am' : 'pm'}`;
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
  const kept = items.filter(({ value, required }) => required || (value !== null && value !== ''));
  const others = kept.filter(
    ({ type, value }) => type !== 'text' || typeof value !== 'string' || fold(value) !== fold(name),
  );
  return others.length > 0 ? others : kept;
}
