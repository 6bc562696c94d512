import type { EarningsSummary, LedgerLine } from '@/contract/earnings';

type Moved = Pick<LedgerLine, 'availablePaise' | 'heldPaise'>;

/** Gone as a whole, also what was still held of it: a refund, or credits that went back. */
const isGone = ({ availablePaise, heldPaise }: Moved) => availablePaise + heldPaise < 0;

/** What a line has moved. */
export const movedPaise = (line: Moved) => line.availablePaise + (isGone(line) ? line.heldPaise : 0);

/** What stays on hold beside that. */
export const stillHeldPaise = (line: Moved) => (isGone(line) ? 0 : line.heldPaise);

/** Which way a line's money went, and how much of it. */
export function lineAmount(line: Moved) {
  const paise = movedPaise(line);
  return paise >= 0 ? ({ dir: 'in', paise } as const) : ({ dir: 'out', paise: -paise } as const);
}

/** How far the money has come on its way to the next payout: 0 sales come in, 1 some is held, 2 some is ready. */
export const payoutNowStep = ({
  availablePaise,
  heldPaise,
}: Pick<EarningsSummary, 'availablePaise' | 'heldPaise'>) => (availablePaise > 0 ? 2 : heldPaise > 0 ? 1 : 0);

/** What goes out next. */
export const goesOutPaise = ({
  availablePaise,
  payout,
}: Pick<EarningsSummary, 'availablePaise' | 'payout'>) =>
  payout.state === 'ready' && payout.nextRunPaise > 0 ? payout.nextRunPaise : availablePaise;

export type GroupedLine<Line> = Line & { minutes?: number };

type ConsultLine = Pick<LedgerLine, 'consultSessionId' | 'description' | 'availablePaise' | 'heldPaise'>;

const MINUTE = /^Consult chat · minute \d+$/;

const sessionOf = ({ consultSessionId, description }: ConsultLine) =>
  consultSessionId ?? (description && MINUTE.test(description) ? 'minute' : null);

/** Consults are charged minute by minute: the minutes of one that follow each other become one line. */
export function groupConsultMinutes<Line extends ConsultLine>(lines: readonly Line[]): GroupedLine<Line>[] {
  const grouped: GroupedLine<Line>[] = [];
  let running: string | null = null;
  for (const line of lines) {
    const session = sessionOf(line);
    const last = grouped.at(-1);
    if (last?.minutes && session !== null && session === running) {
      last.minutes++;
      last.availablePaise += line.availablePaise;
      last.heldPaise += line.heldPaise;
    } else grouped.push(session === null ? { ...line } : { ...line, minutes: 1 });
    running = session;
  }
  return grouped;
}

const TREND_STEPS = 12;
const STEP_MS = 216_000_000;

/** What was sold in the last 30 days, in twelve equal steps, the oldest first. Empty when nothing was. */
export function salesTrend(
  lines: readonly Pick<LedgerLine, 'kind' | 'occurredAt' | 'availablePaise' | 'heldPaise'>[],
  now: number,
): number[] {
  const steps = Array.from({ length: TREND_STEPS }, () => 0);
  for (const { kind, occurredAt, availablePaise, heldPaise } of lines) {
    const age = now - Date.parse(occurredAt);
    if (kind !== 'sale' || !(age >= 0 && age <= TREND_STEPS * STEP_MS)) continue;
    steps[TREND_STEPS - 1 - Math.min(TREND_STEPS - 1, Math.floor(age / STEP_MS))]! +=
      availablePaise + heldPaise;
  }
  return steps.some((paise) => paise > 0) ? steps : [];
}
