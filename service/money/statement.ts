/*
 * Turns the stored ledger into the statement a creator reads. The lines of their communities are
 * picked, the parts of one payout are joined, and the result is filtered, reversed to newest first
 * and cut into pages. The sum earned is taken from the picked lines before any of that. The
 * joining is shared with the sales report, which uses it for the minutes of a chat.
 */
import type { LedgerLine } from '@/contract/earnings';
import type { AnswerOf } from '../frame/AnswerOf';
import { on } from '../frame/on';
import { refuse } from '../frame/Refusal';
import { moment } from '../world/clock';
import type { Person } from '../world/Person';
import type { World } from '../world/World';
import { ledgerOf, type StoredLine } from './ledger';

/** What a creator's communities have earned, oldest first: all of them, or one. */
export function myLines(world: World, me: Person, communityId?: string) {
  const mine = world.communities.filter(
    ({ id, creatorId }) => creatorId === me.id && (!communityId || id === communityId),
  );
  // Only a community that was asked for by id is refused; someone without communities gets an
  // empty list.
  if (communityId && mine.length === 0) refuse(403, 'creator.only', 'Only the creator can see this');
  return ledgerOf(world).filter((line) => mine.some(({ id }) => id === line.communityId));
}

/** Adds up the lines of one kind that belong together, in the place of the first. */
function joinLines(
  lines: StoredLine[],
  partOf: (line: StoredLine) => string | null | undefined,
  joinedAs?: Partial<StoredLine>,
): StoredLine[] {
  // A map keeps a key where it was first set, even when its value is replaced, so the order of the
  // ledger survives.
  const joined = new Map<string, StoredLine>();
  for (const line of lines) {
    const whole = partOf(line);
    // The kind is part of the key, so a sale is never added to a refund. A line that belongs to
    // nothing larger goes by its own id and stays alone.
    const key = whole ? `${line.kind} ${whole}` : line.id;
    const before = joined.get(key);
    // `joinedAs` applies only from the second line on: a payout for a single community keeps its
    // `communityId`.
    joined.set(
      key,
      before
        ? {
            ...before,
            ...joinedAs,
            grossPaise: before.grossPaise + line.grossPaise,
            feePaise: before.feePaise + line.feePaise,
            availablePaise: before.availablePaise + line.availablePaise,
            heldPaise: before.heldPaise + line.heldPaise,
          }
        : line,
    );
  }
  return [...joined.values()];
}

/** One payout is one line, however many communities it pays for. */
export const joinPayouts = (lines: StoredLine[]) =>
  joinLines(lines, ({ payout }) => payout?.id, { communityId: null });

/** A paid chat has a line for each of its minutes. */
export const joinMinutes = (lines: StoredLine[]) =>
  joinLines(lines, ({ consultSessionId }) => consultSessionId);

/** What a release frees is held no more: the line shows only what has become available. */
function lineView(line: StoredLine): AnswerOf<StoredLine, LedgerLine> {
  // These fields are taken out by name, so a new field of a stored line goes to the reader unless
  // it is added here.
  const { grossPaise: _gross, feePaise: _fee, hasGst: _gst, ofOrder: _order, ofSale: _sale, ...rest } = line;
  const { byId: _by, payout, paidBy: _paidBy, ...told } = rest;
  const shown = payout ? { ...told, account: payout.account } : told;
  return line.kind === 'release' ? { ...shown, heldPaise: 0 } : shown;
}

/**
 * Held money counts as earned. Payouts and releases are left out, as they only move sums that a
 * sale has already counted.
 */
const earnedSince = (lines: StoredLine[], since: string) =>
  lines
    .filter(
      ({ kind, occurredAt }) =>
        occurredAt >= since && ['sale', 'refund', 'credit_spend', 'tip'].includes(kind),
    )
    .reduce((sum, line) => sum + line.availablePaise + line.heldPaise, 0);

const DAYS = { '30d': '30d', '90d': '90d', year: '365d' };

on('GET /v1/me/earnings/statement', ({ world, me, query }) => {
  const { communityId, window = '30d', type = 'all', kind, cursor } = query;
  // An unknown window falls back to 30 days.
  const since = moment(DAYS[window] ?? DAYS['30d']);
  const mine = myLines(world, me, communityId);
  // Payouts are joined before the filters, so date and sign are judged for the whole payout. A sum
  // of zero counts as "in".
  const lines = joinPayouts(mine)
    .filter((line) => line.occurredAt >= since && (!kind || line.kind === kind))
    .filter(
      ({ availablePaise, heldPaise }) =>
        type === 'all' || (type === 'in') === availablePaise + heldPaise >= 0,
    )
    .toReversed();
  // An unknown cursor gives -1 + 1 = 0, so reading starts again at the newest line.
  const from = cursor ? lines.findIndex(({ id }) => id === cursor) + 1 : 0;
  // A limit that is missing, zero or not a number becomes 20; 45 lines then give pages of 20, 20
  // and 5.
  const page = lines.slice(from, from + (Number(query.limit) || 20));
  const isLast = from + page.length >= lines.length;
  return {
    lines: page.map(lineView),
    earnedPaise: earnedSince(mine, since),
    nextCursor: isLast ? null : (page.at(-1)?.id ?? null),
  };
});
