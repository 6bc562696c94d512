import type { NewChallenge } from '@/contract/challenge';
import { parseLocalDateTime } from '@/core/format/parseLocalDateTime';
import { typedNumber } from '@/core/format/typedNumber';

export interface DayText {
  day: string;
  title: string;
  prompt: string;
}

export interface ChallengeText {
  groupId: string;
  title: string;
  start: string;
  days: string;
  checkin: string;
  certificate: boolean;
  anonymousLeaderboard: boolean;
  measure: string;
  target: string;
  rules: string;
  details: string;
  templates: DayText[];
}

export type ChallengeProblem = 'title' | 'group' | 'start' | 'days';

const daysOf = ({ days }: Pick<ChallengeText, 'days'>) => {
  const number = typedNumber(days);
  return number !== '' && Number.isInteger(number) && number >= 1 && number <= 365 ? number : null;
};

export function challengeProblem(text: ChallengeText): ChallengeProblem | null {
  if (!text.title.trim()) return 'title';
  if (!text.groupId) return 'group';
  if (!parseLocalDateTime(text.start)) return 'start';
  return daysOf(text) === null ? 'days' : null;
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
    startsAt: parseLocalDateTime(text.start)!,
    days: daysOf(text)!,
    checkin: text.checkin,
    certificate: text.certificate,
    anonymousLeaderboard: text.anonymousLeaderboard,
    proOnly: false,
    startTogether: true,
    repeatWeekly: false,
    postMinute: 390,
    rules: text.rules.trim() || null,
    details: text.details.trim() || null,
    measure: hasMeasure ? measure : null,
    dailyTarget: hasMeasure && target !== '' && target > 0 ? target : null,
    dayTemplates: text.templates.flatMap(({ day, title, prompt }) =>
      title.trim() && Number(day) >= 1
        ? [
            {
              day: Number(day),
              title: title.trim(),
              body: null,
              checkin: text.checkin,
              prompt: prompt.trim() || null,
              aiLabel: false,
            },
          ]
        : [],
    ),
    coverAssetId,
  };
}
