/*
 * Turns rows of the log into what the page shows: which chip an action falls under, the day it
 * belongs to and the sentence that tells it. The functions are pure but for the default clock of
 * auditDays, and the words are handed in by the caller.
 */
import type { AuditRow } from '@/contract/audit';
import { platformTime } from '@/core/clock/platformTime';
import type { audit } from '@/strings/en/growth/audit';

export const AUDIT_CHIPS = ['all', 'team', 'money', 'members', 'posts'] as const;
export type AuditChip = (typeof AUDIT_CHIPS)[number];

/** A word counts when it is a whole part of the action: "post" is not in "posts.deleted". */
const withAny = (words: string) => new RegExp(`(?:^|[._])(?:${words.split(' ').join('|')})(?=[._]|$)`);

/**
 * Exclude makes a chip without a pattern a type error. A part ends at a dot or an underscore, so
 * `member` is found in "member_note.created".
 */
const PATTERNS: Record<Exclude<AuditChip, 'all'>, RegExp> = {
  team: withAny('team coadmin co_admin moderator grant role'),
  money: withAny(
    'order refund payout payment price plan product bundle discount invoice subscription settlement',
  ),
  members: withAny('member members membership join join_request import invite_link appeal'),
  posts: withAny('message post reel group moderation decision alert poll'),
};

export const auditKind = (action: string, chip: AuditChip) => chip === 'all' || PATTERNS[chip].test(action);

const DAY = 86_400_000;

export interface AuditDay {
  /** "today", "yesterday" or the day's date. */
  key: string;
  rows: AuditRow[];
}

/** The days of the phone's own calendar, in the order of the rows. */
export function auditDays(rows: readonly AuditRow[], now = platformTime()): AuditDay[] {
  // toDateString drops the hour and uses the phone's zone, so two moments of one local day give
  // equal text.
  const dayOf = (time: number | string) => new Date(time).toDateString();
  // 'today' comes last on purpose: when clocks go back a day has 25 hours, and 24 hours before
  // 23:30 is still the same date. The later entry then wins.
  const names = new Map([
    [dayOf(now - DAY), 'yesterday'],
    [dayOf(now), 'today'],
  ]);
  const days: AuditDay[] = [];
  for (const row of rows) {
    const day = dayOf(row.createdAt);
    const key = names.get(day) ?? day;
    // Only the latest day is looked at, so rows must come sorted by time for each day to appear
    // once.
    const last = days.at(-1);
    if (last?.key === key) last.rows.push(row);
    else days.push({ key, rows: [row] });
  }
  return days;
}

const spaced = (text: string) => text.replaceAll('_', ' ');

export function auditActionText(
  action: string,
  words: Pick<typeof audit, 'actions' | 'verbs' | 'did' | 'record'>,
) {
  // Own keys only, or an action named like an Object method would find a function instead of
  // words.
  if (Object.hasOwn(words.actions, action)) return words.actions[action]!;
  // "zelmora.coupon_code.created" becomes the parts "coupon_code" and "created": the last picks
  // the verb and the rest, spaced, is the thing. A bare "created" leaves nothing, so
  // `words.record` stands in.
  const parts = action.replace(/^zelmora\./, '').split('.');
  const last = parts.pop() ?? '';
  if (!Object.hasOwn(words.verbs, last)) return spaced(action).replaceAll('.', ' ');
  return words.did(words.verbs[last]!, spaced(parts.join(' ')).trim() || words.record);
}

/**
 * `||` and not `??`, so an empty name also becomes the system's word.
 */
export const whoOf = ({ actorName }: AuditRow, words: Pick<typeof audit, 'system'>) =>
  actorName || words.system;
