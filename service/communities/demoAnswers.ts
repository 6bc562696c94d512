import type { MemberAnswer } from '@/contract/join';
import { moment } from '../world/clock';
import type { StoredCommunity } from '../world/StoredCommunity';

const EXAMS = ['ssc', 'bank', 'ssc', 'ssc', 'railways', 'ssc', 'upsc', 'ssc', 'ssc', 'bank', 'school'];

/** Chalk Talk's members have told what they prepare for, all but every third. */
export const demoAnswers = ({ handle, members }: StoredCommunity) =>
  new Map<string, MemberAnswer[]>(
    handle === 'chalk'
      ? members
          // Those before have names, and are asked by the app.
          .slice(9)
          // Who joins while the demo runs has not been asked yet.
          .filter(({ joinedAt }, at) => at % 3 !== 2 && joinedAt < moment('1h'))
          .map(({ personId }, at) => [personId, [{ key: 'exam', value: EXAMS[at % EXAMS.length]! }]])
      : [],
  );
