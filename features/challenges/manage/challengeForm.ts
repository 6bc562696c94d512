import type { NewChallenge } from '@/contract/challenge';
import { indiaFieldTime } from '@/core/format/indiaField';
import { typedNumber } from '@/core/format/typedNumber';

import { dayNumber } from '../challengeRules';

export const CHECKINS = ['note', 'photo'] as const;
export type Checkin = (typeof CHECKINS)[number];

export interface DayText {
  day: string;
  title: string;
  prompt: string;
  checkin: Checkin;
  aiLabel: boolean;
}

export interface ChallengeText {
  groupId: string;
  title: string;
  /** The first day, as the text of a date field. */
  start: string;
  days: string;
  checkin: Checkin;
  certificate: boolean;
  anonymousLeaderboard: boolean;
  repeatWeekly: boolean;
  /** When the post of the day goes out, as the text of a time field. */
  postAt: string;
  measure: string;
  target: string;
  rules: string;
  details: string;
  templates: DayText[];
}

export type ChallengeProblem = 'title' | 'group' | 'start' | 'days' | 'over';

const daysOf = ({ days }: Pick<ChallengeText, 'days'>) => {
  const number = typedNumber(days);
  return number !== '' && Number.isInteger(number) && number >= 1 && number <= 365 ? number : null;
};

/**
 * Its days turn at the hour of its start, so that is midnight in India: from seven to seven, who comes at 6:50 would
 * count for the day before, and the post at 6:30 would tell of that day, too.
 */
const startOf = ({ start }: Pick<ChallengeText, 'start'>) => indiaFieldTime(`${start.slice(0, 10)} 00:00`);

export function challengeProblem(text: ChallengeText, publish: boolean): ChallengeProblem | null {
  if (!text.title.trim()) return 'title';
  if (!text.groupId) return 'group';
  const start = startOf(text);
  if (!start) return 'start';
  const days = daysOf(text);
  if (days === null) return 'days';
  return publish && !text.repeatWeekly && dayNumber(start) > days ? 'over' : null;
}

const HALF_PAST_SIX = 390;

function minuteOf(time: string) {
  const [hours = NaN, minutes = NaN] = time.split(':').map(Number);
  const minute = hours * 60 + minutes;
  return Number.isNaN(minute) ? HALF_PAST_SIX : minute;
}

/** Only for a form without a problem. */
export function challengeBody(
  text: ChallengeText,
  coverAssetId: string | null,
): Omit<NewChallenge, 'id' | 'publish'> {
  const measure = text.measure.trim().toLowerCase();
  const hasMeasure = measure.length >= 2;
  const target = typedNumber(text.target);
  return {
    groupId: text.groupId,
    title: text.title.trim(),
    startsAt: startOf(text)!,
    days: daysOf(text)!,
    checkin: text.checkin,
    certificate: text.certificate,
    anonymousLeaderboard: text.anonymousLeaderboard,
    proOnly: false,
    startTogether: true,
    repeatWeekly: text.repeatWeekly,
    postMinute: minuteOf(text.postAt),
    rules: text.rules.trim() || null,
    details: text.details.trim() || null,
    measure: hasMeasure ? measure : null,
    dailyTarget: hasMeasure && target !== '' && target > 0 ? target : null,
    dayTemplates: text.templates.flatMap(({ day, title, prompt, checkin, aiLabel }) =>
      (title.trim() || prompt.trim()) && Number(day) >= 1
        ? [
            {
              day: Number(day),
              // A day may have a question alone.
              title: title.trim() || text.title.trim(),
              body: null,
              checkin,
              prompt: prompt.trim() || null,
              aiLabel,
            },
          ]
        : [],
    ),
    coverAssetId,
  };
}
