import { useQuery } from '@tanstack/react-query';
import { useEffect, useState } from 'react';

import type { Address } from '@/contract/address';
import { isSamePhone } from '@/contract/agreed/isSamePhone';
import { useAuth } from '@/core/session/useAuth';
import { cleanAddress, EMPTY_ADDRESS, missingLine } from '@/kit/forms/address';

import { type ParcelGift, phoneLooksRight } from '../bag/useParcelGift';
import { usePincode } from '../marketReads';
import { lastAddressQuery } from './checkoutReads';
import { forgetAddress, saveAddress, useSavedAddress } from './savedAddress';
import { courierRings } from './shipsTo';

const TYPING_MS = 500;

/** Half a state's name is no other state. */
function useWhenTyped(text: string) {
  const [typed, setTyped] = useState(text);
  useEffect(() => {
    const timer = setTimeout(() => setTyped(text), TYPING_MS);
    return () => clearTimeout(timer);
  }, [text]);
  return typed;
}

/** Where the parcel goes: to the gift's friend, else to the saved address, else where the last one went. */
export function useDelivery(communityId: string, isNeeded: boolean, gift: ParcelGift | null) {
  const account = useAuth((auth) => auth.session?.account);
  const ownPhone = courierRings(account?.phone);
  const saved = useSavedAddress();
  const last = useQuery({ ...lastAddressQuery(communityId), enabled: isNeeded });
  const [draft, setDraft] = useState<{ gift: ParcelGift | null; address: Address } | null>(null);
  const [keep, setKeep] = useState(true);

  // Orders that are over forget a number that was changed, and older ones from abroad may name their buyer's.
  const isOwn = !last.data?.phone || isSamePhone(last.data.phone, account?.phone);
  const before = last.data && { ...last.data, phone: isOwn ? ownPhone : last.data.phone };
  const known = draft?.gift === gift ? draft.address : (gift ?? saved ?? before);
  const address: Address = known ?? {
    ...EMPTY_ADDRESS,
    name: account?.displayName ?? '',
    phone: ownPhone,
  };
  const state = useWhenTyped(address.state);
  const { data } = usePincode(communityId, isNeeded ? address.pincode : '', state);
  const pin = state === address.state ? data : undefined;
  // A check that cannot be had holds nobody up: the order is checked once more.
  const isPinWrong = pin !== undefined && (!pin.valid || pin.stateMismatch);
  const missing = missingLine(address) ?? (phoneLooksRight(address.phone ?? '') ? null : 'phone');

  return {
    address,
    /** What there is to fill the form with. */
    start: known ? 'known' : last.isPending ? 'waiting' : 'none',
    pin,
    isPinWrong,
    /** The first line that is not filled in. */
    missing,
    isComplete: missing === null && !isPinWrong,
    /** Null for a gift, which leaves my own address alone. */
    keep: gift ? null : keep,
    setKeep,
    setAddress: (changed: Address) => setDraft({ gift, address: changed }),
    confirm() {
      setDraft({ gift, address });
      if (!gift) void (keep ? saveAddress : forgetAddress)(cleanAddress(address));
    },
  } as const;
}

export type Delivery = ReturnType<typeof useDelivery>;
