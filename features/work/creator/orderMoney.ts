/*
 * Picks the requests that may hold money, then sums what is held and what was lately released.
 * Lane rows carry no amounts here, so `moneyOf` needs fuller requests than `moneyRows` returns.
 */
import type { WorkLaneRow, WorkRequest, WorkRequestStatus } from '@/contract/workRequests';
import { byText } from '@/core/format/byText';

/**
 * 30 days of 86,400,000 milliseconds each.
 */
const WINDOW_MS = 2_592_000_000;
const MAKING: readonly WorkRequestStatus[] = ['paid', 'in_progress', 'proof_sent'];
/** That of work with a reported problem is still held. */
const WITH_MONEY: readonly WorkRequestStatus[] = [...MAKING, 'delivered', 'disputed', 'accepted', 'resolved'];

type Row = Pick<WorkLaneRow, 'id' | 'status'>;

/** The rows that may hold money, each once. */
export const moneyRows = (rows: readonly Row[]) =>
  rows.filter(
    ({ id, status }, at) => WITH_MONEY.includes(status) && rows.findIndex((other) => other.id === id) === at,
  );

/**
 * Does not look for duplicates: rows should pass through `moneyRows` first.
 */
export const makingCount = (rows: readonly Row[]) =>
  rows.filter(({ status }) => MAKING.includes(status)).length;

type Paid = Pick<WorkRequest, 'heldPaise' | 'releasedPaise' | 'acceptedAt' | 'updatedAt'>;

/**
 * The 30 days limit only the released sum; held money counts at any age. `toSorted` leaves the
 * caller's list as it was.
 */
export function moneyOf<Request extends Paid>(requests: readonly Request[], now: number) {
  const isRecent = ({ acceptedAt }: Paid) =>
    acceptedAt !== null && now - new Date(acceptedAt).getTime() <= WINDOW_MS;
  return {
    heldPaise: requests.reduce((sum, { heldPaise }) => sum + heldPaise, 0),
    recentPaise: requests.filter(isRecent).reduce((sum, { releasedPaise }) => sum + releasedPaise, 0),
    lines: requests
      .filter(({ heldPaise, releasedPaise }) => heldPaise > 0 || releasedPaise > 0)
      .toSorted((a, b) => byText(b.updatedAt, a.updatedAt)),
  };
}
