import { platformTime } from '@/core/clock/platformTime';
import { clockOf } from '@/features/posts/bubble/clockOf';

/** A post as runs see it. */
export interface RunItem {
  id: string;
  at: string;
  /** The same for posts of the same sender. */
  who: string;
  /** It may stand close to its sender's other posts. */
  joins: boolean;
  mine: boolean;
}

export interface RunMark {
  first: boolean;
  last: boolean;
  /** Drawn above the post. */
  stamp: string | null;
  /** The space above a post without a stamp. */
  gap: number;
}

export interface DayWords {
  today: string;
  yesterday: string;
  older: (iso: string) => string;
}

interface RunGaps {
  run: number;
  mine: number;
  group: number;
}

/** After a pause this long, a post tells its time. */
export const STAMP_GAP_MS = 600_000;
const DAY_MS = 86_400_000;

/** Joins the posts of one sender into runs and says where days and pauses are. The oldest post comes first. */
export function chatRuns(
  items: readonly RunItem[],
  words: DayWords,
  gaps: RunGaps,
  now: number = platformTime(),
  daysOnly = false,
): Map<string, RunMark> {
  const dayOf = (moment: string | number) => new Date(moment).toDateString();
  const today = dayOf(now);
  const yesterday = dayOf(now - DAY_MS);
  const days = items.map(({ at }) => dayOf(at));

  const stampOf = ({ at }: RunItem, index: number) => {
    const before = items[index - 1];
    const day = days[index] ?? '';
    if (before && day === days[index - 1]) {
      const pause = new Date(at).getTime() - new Date(before.at).getTime();
      return !daysOnly && pause >= STAMP_GAP_MS ? clockOf(at) : null;
    }
    const label = day === today ? words.today : day === yesterday ? words.yesterday : words.older(at);
    return daysOnly ? label : `${label}, ${clockOf(at)}`;
  };
  const stamps = items.map(stampOf);

  /** Whether a post stands in one run with the post before it. */
  const joined = (index: number) => {
    const [before, item] = [items[index - 1], items[index]];
    return Boolean(before && item && !stamps[index] && before.joins && item.joins && before.who === item.who);
  };

  return new Map(
    items.map((item, index) => {
      const follows = joined(index);
      const gap = follows ? gaps.run : item.mine ? gaps.mine : gaps.group;
      return [item.id, { first: !follows, last: !joined(index + 1), stamp: stamps[index] ?? null, gap }];
    }),
  );
}
