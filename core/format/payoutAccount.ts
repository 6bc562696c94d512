import type { PayoutAccount } from '@/contract/earnings';

/** "HDFC Bank ••4417 · Meera Iyer"; `compact` leaves out whose account it is. The words name each kind. */
export function payoutAccount(
  account: PayoutAccount | null | undefined,
  upi: string,
  bank: string,
  compact = false,
): string | null {
  if (!account) return null;
  const { kind, bankName, maskedAccount, holderName } = account;
  const name =
    kind === 'upi' ? `${upi} ${maskedAccount}` : `${bankName ?? bank} ••${maskedAccount.slice(-4)}`;
  return compact || !holderName ? name : `${name} · ${holderName}`;
}
