import { dropSteps } from '@/core/cache/dropAccount';
import { storage } from '@/device/storage/storage';

/** How the names of stored marks begin that say what somebody has seen, put off, begun or has open. They go with the account. */
export const PERSONAL_MARKS = {
  putOffQuestion: 'zelmora.niche-question.',
  sign: 'zm.sign.',
  routineTicks: 'zelmora.routine.',
  runningTest: 'zelmora.running-test',
  parcelGift: 'zelmora.parcel-gift',
  dailyWarm: 'zelmora.warm.daily',
};

dropSteps.marks = async () => {
  const starts = Object.values(PERSONAL_MARKS);
  const marks = (await storage.keys()).filter((key) => starts.some((start) => key.startsWith(start)));
  await Promise.all(marks.map((key) => storage.remove(key)));
};
