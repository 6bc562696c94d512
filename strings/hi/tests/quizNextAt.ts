/*
 * Builds the Hindi line announcing the next quiz.
 */
import type { quizNextAt as en } from '../../en/tests/quizNextAt';
import { partOfDay } from '../partOfDay';

/**
 * Minutes count from midnight: 1110 gives hour 18 and 30 past, shown as 6:30.
 */
export const quizNextAt: typeof en = (tomorrow, minutes) => {
  const hour = Math.floor(minutes / 60);
  const past = minutes % 60;
  // A remainder of 0 becomes 12, so midnight and noon both read 12. Minutes are padded to two
  // digits, making 545 "9:05", and left out on the full hour, making 540 "9".
  const clock = `${hour % 12 || 12}${past ? `:${String(past).padStart(2, '0')}` : ''}`;
  // partOfDay gets the 24-hour value, since the 12-hour clock alone cannot tell morning from
  // evening.
  return `अगला क्विज़ ${tomorrow ? 'कल' : 'आज'} ${partOfDay(hour)} ${clock} बजे।`;
};
