import { addDays } from '@/contract/agreed/indiaDates';
import type { GiveawayInfo, GiveawayTexts, NewGiveaway } from '@/contract/giveaways';
import { platformTime } from '@/core/clock/platformTime';
import { parseLocalDateTime } from '@/core/format/parseLocalDateTime';
import { dateToField } from '@/kit/dates/fieldDate';

export interface GiveawayText {
  groupId: string;
  title: string;
  prize: string;
  details: string;
  winners: string;
  /** As the date field writes it. */
  ends: string;
  join: boolean;
  referral: boolean;
  share: boolean;
  ask: boolean;
  question: string;
  sponsored: boolean;
}

export const emptyGiveaway: GiveawayText = {
  groupId: '',
  title: '',
  prize: '',
  details: '',
  winners: '1',
  ends: '',
  join: true,
  referral: false,
  share: true,
  ask: false,
  question: '',
  sponsored: false,
};

/** A draw that is planned for a day ends at nine that evening; late in the evening, at nine on the next one. */
export const endOfPlan = (at: string) =>
  `${at.slice(11) < '21:00' ? at.slice(0, 10) : addDays(at.slice(0, 10), 1)} 21:00`;

export const textOfGiveaway = (giveaway: GiveawayInfo): GiveawayText => ({
  ...emptyGiveaway,
  groupId: giveaway.groupId,
  title: giveaway.title,
  prize: giveaway.prize ?? '',
  details: giveaway.details ?? '',
  winners: String(giveaway.winnersCount),
  ends: dateToField(new Date(giveaway.endsAt), 'datetime'),
  sponsored: giveaway.sponsored,
});

/** One at least, a hundred at most, whatever was typed. */
export const winnersOf = (typed: string) => Math.min(100, Math.max(1, Math.trunc(Number(typed)) || 1));

export type GiveawayProblem = 'title' | 'group' | 'ends' | 'ways';

export function giveawayProblem(text: GiveawayText, now = platformTime()): GiveawayProblem | null {
  if (!text.title.trim()) return 'title';
  if (!text.groupId) return 'group';
  const endsAt = parseLocalDateTime(text.ends);
  if (!endsAt || Date.parse(endsAt) <= now) return 'ends';
  return null;
}

const waysOf = ({ join, referral, share, ask, question }: GiveawayText): NewGiveaway['entryMethods'] => ({
  join,
  referral,
  share,
  answer: ask && question.trim() ? { question: question.trim(), required: true } : null,
});

/** A form that offers no way in would make a giveaway that nobody can win. */
export const hasWay = (text: GiveawayText) => Object.values(waysOf(text)).some(Boolean);

/** Only for a form without a problem. */
export const giveawayTexts = (text: GiveawayText, imageKey: string | null) =>
  ({
    title: text.title.trim(),
    prize: text.prize.trim() || null,
    details: text.details.trim() || null,
    winnersCount: winnersOf(text.winners),
    endsAt: parseLocalDateTime(text.ends)!,
    sponsored: text.sponsored,
    imageKey,
  }) satisfies GiveawayTexts;

export function giveawayBody(text: GiveawayText, imageKey: string | null): Omit<NewGiveaway, 'id'> {
  const { prize, imageKey: picture, ...texts } = giveawayTexts(text, imageKey);
  return {
    ...texts,
    groupId: text.groupId,
    entryMethods: waysOf(text),
    ...(prize && { prize }),
    ...(picture && { imageKey: picture }),
  };
}

/** What a saved draft holds, as far as it is what the form expects. */
export function withDraft(now: GiveawayText, payload: Record<string, unknown>): GiveawayText {
  const text = (name: keyof GiveawayText) => {
    const value = payload[name];
    return typeof value === 'string' ? value : '';
  };
  const flag = (name: 'join' | 'referral' | 'share' | 'ask' | 'sponsored') => {
    const value = payload[name];
    return typeof value === 'boolean' ? value : now[name];
  };
  return {
    groupId: typeof payload.groupId === 'string' ? payload.groupId : now.groupId,
    title: text('title'),
    prize: text('prize'),
    details: text('details'),
    winners: text('winners') || '1',
    ends: text('ends'),
    join: flag('join'),
    referral: flag('referral'),
    share: flag('share'),
    ask: flag('ask'),
    question: text('question'),
    sponsored: flag('sponsored'),
  };
}
