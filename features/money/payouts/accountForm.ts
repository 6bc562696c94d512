import type { NewPayoutAccount, PayoutAccount } from '@/contract/earnings';
import { momentNow } from '@/core/clock/platformTime';

export interface AccountFields {
  kind: 'bank' | 'upi';
  holder: string;
  number: string;
  ifsc: string;
  upi: string;
}

export const EMPTY: AccountFields = { kind: 'bank', holder: '', number: '', ifsc: '', upi: '' };

/** What the fields send. Blanks inside an account number are for the eye; the platform drops them. */
export const accountBody = ({ kind, holder, number, ifsc, upi }: AccountFields): NewPayoutAccount =>
  kind === 'bank'
    ? {
        kind,
        holderName: holder.trim(),
        accountNumber: number.trim(),
        ifsc: ifsc.trim().toUpperCase(),
      }
    : { kind, holderName: holder.trim(), upiId: upi.trim() };

/** The account as it stands until the platform has answered. */
export function expectedAccount(fields: AccountFields): PayoutAccount {
  const body = accountBody(fields);
  const isBank = body.kind === 'bank';
  return {
    kind: body.kind,
    maskedAccount: isBank ? `••••${body.accountNumber.slice(-4)}` : body.upiId,
    status: 'pending',
    holderName: body.holderName,
    ifsc: isBank ? body.ifsc : null,
    bankName: null,
    addedAt: momentNow(),
  };
}

type Wrong = 'holder' | 'number' | 'ifsc' | 'upi';

export function wrongFields({ kind, holder, number, ifsc, upi }: AccountFields): Wrong[] {
  const right = {
    holder: holder.trim() !== '',
    number: kind === 'upi' || /^\d{9,18}$/.test(number.replace(/\s/g, '')),
    ifsc: kind === 'upi' || /^[A-Z]{4}0[A-Z\d]{6}$/i.test(ifsc.trim()),
    upi: kind === 'bank' || /^[\w.-]{2,}@[a-z][a-z\d]+$/i.test(upi.trim()),
  };
  return (Object.keys(right) as Wrong[]).filter((field) => !right[field]);
}

const WEEK_MS = 7 * 86_400_000;

/** The first weekly payout once a pause that begins now is over. */
export function firstRunAfter(nextRunAt: string, pauseDays: number, now: number): string {
  let run = Date.parse(nextRunAt);
  while (run < now + (pauseDays * WEEK_MS) / 7) run += WEEK_MS;
  return new Date(run).toISOString();
}
