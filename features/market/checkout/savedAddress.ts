import { useEffect, useState } from 'react';

import type { Address } from '@/contract/address';
import { accountNow } from '@/core/cache/sessionOwner';
import { useAuth } from '@/core/session/useAuth';
import { storage } from '@/device/storage/storage';
import { cleanAddress, EMPTY_ADDRESS } from '@/kit/forms/address';

const keyOf = (accountId: string) => `zelmora.address.${accountId}`;

export async function saveAddress(address: Address) {
  const accountId = accountNow();
  if (accountId) await storage.set(keyOf(accountId), JSON.stringify(address)).catch(() => undefined);
}

export async function forgetAddress() {
  const accountId = accountNow();
  if (accountId) await storage.remove(keyOf(accountId)).catch(() => undefined);
}

async function readAddress(accountId: string): Promise<Address | null> {
  const kept: Partial<Address> = JSON.parse((await storage.get(keyOf(accountId))) ?? '{}');
  if (typeof kept.line1 !== 'string') return null;
  // Phones may have kept more with it, which is no part of an address.
  return { ...EMPTY_ADDRESS, ...cleanAddress({ ...EMPTY_ADDRESS, ...kept }) };
}

/** The address that the signed-in account keeps on this phone; null until it has been read. */
export function useSavedAddress() {
  const accountId = useAuth((auth) => auth.session?.account.id);
  const [read, setRead] = useState<{ accountId: string; address: Address | null } | null>(null);
  useEffect(() => {
    let isWanted = true;
    if (accountId)
      readAddress(accountId).then(
        (address) => isWanted && setRead({ accountId, address }),
        () => undefined,
      );
    return () => {
      isWanted = false;
    };
  }, [accountId]);
  return read && read.accountId === accountId ? read.address : null;
}
