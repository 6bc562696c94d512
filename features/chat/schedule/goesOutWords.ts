import { weekdayDay } from '@/core/format/dates/dayWords';

export function clockWords(date: Date) {
  const hours = date.getHours();
  return `${hours % 12 || 12}:${String(date.getMinutes()).padStart(2, '0')} ${hours < 12 ? 'AM' : 'PM'}`;
}

export const dayWords = (date: Date, locale: string) => weekdayDay(date, { locale });

export const goesOutWords = (date: Date, locale: string) => `${dayWords(date, locale)}, ${clockWords(date)}`;
