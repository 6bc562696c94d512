import { displayClock } from '@/core/locale/displayClock';

/** The date in India, so many days from today. */
export const istDay = (offset = 0) =>
  new Date(Date.now() + offset * 86_400_000 + 19_800_000).toISOString().slice(0, 10);

/** "Thu 5 Sep" */
export const dayLabel = (date: string) =>
  new Date(`${date}T12:00:00+05:30`)
    .toLocaleDateString(displayClock()?.dateLocale ?? 'en-IN', {
      weekday: 'short',
      day: 'numeric',
      month: 'short',
      timeZone: 'Asia/Kolkata',
    })
    .replace(',', '')
    .replace(/\bSept\b/, 'Sep');
