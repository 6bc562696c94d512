import { resetDay } from '../resetDay';
import { months } from './months';

export const creditsBack = (resetsAt: string) => {
  const day = resetDay(resetsAt, months);
  return day ? `They come back on ${day}.` : 'They come back next month.';
};

export const aiLimit = {
  usedUp: (resetsAt: string) => `This month’s AI credits are used up. ${creditsBack(resetsAt)}`,
};
