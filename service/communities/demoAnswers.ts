import type { MemberAnswer } from '@/contract/join';
import type { StoredCommunity } from '../world/StoredCommunity';

const EXAMS = ['ssc', 'bank', 'ssc', 'ssc', 'railways', 'ssc', 'upsc', 'ssc', 'ssc', 'bank', 'school'];

/** Chalk Talk's members have told what they prepare for, all but every third. */
export const demoAnswers = ({ handle, members }: StoredCommunity) =>
  new Map<string, MemberAnswer[]>(
    handle === 'chalk'
      ? members
          // Those before have names, and are asked by the app.
          .slice(9)
          .filter((_, at) => at % 3 !== 2)
          .map(({ personId }, at) => [personId, [{ key: 'exam', value: EXAMS[at % EXAMS.length]! }]])
      : [],
  );
