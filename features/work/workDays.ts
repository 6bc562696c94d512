import { addDays, indiaDate } from '@/contract/agreed/indiaDates';
import { platformTime } from '@/core/clock/platformTime';
import { INDIA, weekdayDay } from '@/core/format/dates/dayWords';

/** The date in India, so many days from today. */
export const istDay = (offset = 0) => addDays(indiaDate(platformTime()), offset);

/** "Thu 5 Sep" */
export const dayLabel = (date: string) => weekdayDay(date, INDIA);
