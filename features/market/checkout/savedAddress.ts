import { useEffect, useState } from 'react';

import type { Address } from '@/contract/address';
import { isSamePhone } from '@/contract/agreed/isSamePhone';
import { accountNow } from '@/core/cache/sessionOwner';
import { useAuth } from '@/core/session/useAuth';
import { storage } from '@/device/storage/storage';
import { cleanAddress, EMPTY_ADDRESS } from '@/kit/forms/address';

import { courierRings } from './shipsTo';

const keyOf = (accountId: string) => `zelmora.address.${accountId}`;

interface KeptAddress extends Address {
  /** Its number is the account's own, and changes with that. */
  hasOwnPhone?: boolean;
}

export async function saveAddress(address: Address) {
  const account = useAuth.getState().session?.account;
  if (!account) return;
  const kept: KeptAddress = { ...address, hasOwnPhone: isSamePhone(address.phone, account.phone) };
  await storage.set(keyOf(account.id), JSON.stringify(kept)).catch(() => undefined);
}

async function readAddress(accountId: string, ownPhone?: string | null): Promise<Address | null> {
  const kept: Partial<KeptAddress> = JSON.parse((await storage.get(keyOf(accountId))) ?? '{}');
  if (typeof kept.line1 !== 'string') return null;
  if (kept.hasOwnPhone) kept.phone = courierRings(ownPhone);
  // Phones may have kept more with it, which is no part of an address.
  return { ...EMPTY_ADDRESS, ...cleanAddress({ ...EMPTY_ADDRESS, ...kept }) };
}

/** No longer keeps this address. Another one stays: a parcel to a friend leaves one’s own alone. */
export async function forgetAddress({ line1 }: Address) {
  const accountId = accountNow();
  if (!accountId) return;
  const kept = await readAddress(accountId).catch(() => null);
  if (!kept || kept.line1 === line1) await storage.remove(keyOf(accountId)).catch(() => undefined);
}

/** Where a parcel goes was put right: the next one goes there, too, if it was the kept address. */
export async function correctKeptAddress(before: Address, now: Address) {
  const accountId = accountNow();
  const kept = accountId && (await readAddress(accountId).catch(() => null));
  if (kept && kept.line1 === before.line1) await saveAddress(now);
}

/** The address that the signed-in account keeps on this phone; null until it has been read. */
export function useSavedAddress() {
  const accountId = useAuth((auth) => auth.session?.account.id);
  const phone = useAuth((auth) => auth.session?.account.phone);
  const [read, setRead] = useState<{ accountId: string; address: Address | null } | null>(null);
  useEffect(() => {
    let isWanted = true;
    if (accountId)
      readAddress(accountId, phone).then(
        (address) => isWanted && setRead({ accountId, address }),
        () => undefined,
      );
    return () => {
      isWanted = false;
    };
  }, [accountId, phone]);
  return read && read.accountId === accountId ? read.address : null;
}
