/*
 * Holds the details of a parcel for somebody else and keeps them across runs of the app. Every
 * change is written to storage together with the account and the community it was made for. At
 * start the stored gift is brought back only if both still fit. Signing out, emptying the bag or
 * filling it from another community drops it.
 */
import { create } from 'zustand';

import { dropSteps } from '@/core/cache/dropAccount';
import { accountNow, sessionOwner } from '@/core/cache/sessionOwner';
import { PERSONAL_MARKS } from '@/core/session/personalMarks';
import { storage } from '@/device/storage/storage';

import { useBag } from './useBag';

/** A parcel for somebody else. */
export interface ParcelGift {
  name: string;
  phone: string;
  line1: string;
  city: string;
  state: string;
  pincode: string;
  note: string;
  hidePrice: boolean;
  wrap: boolean;
}

interface ParcelGiftStore {
  gift: ParcelGift | null;
  set: (gift: ParcelGift) => void;
  clear: () => void;
}

export const useParcelGift = create<ParcelGiftStore>((set) => ({
  gift: null,
  set: (gift) => set({ gift }),
  clear: () => set({ gift: null }),
}));

// A gift belongs to one buyer and to the bag that it was made for.
dropSteps.parcelGift = useParcelGift.getState().clear;
// The first line speaks for the whole bag, which holds one community. Going from empty to filled
// is no change here, so loading the bag leaves the gift alone.
useBag.subscribe((bag, before) => {
  const communityId = before.lines[0]?.communityId;
  if (communityId && communityId !== bag.lines[0]?.communityId) useParcelGift.getState().clear();
});

interface KeptGift {
  owner: string | null;
  communityId: string | undefined;
  gift: ParcelGift;
}

const KEY = PERSONAL_MARKS.parcelGift;
const ignore = () => undefined;
const bagNow = () => useBag.getState().lines[0]?.communityId;

// The bag outlives the app's run, and so does the friend whom it is for: it may be paid tomorrow.
useParcelGift.subscribe(({ gift }) => {
  const kept = gift && ({ owner: accountNow(), communityId: bagNow(), gift } satisfies KeptGift);
  (kept ? storage.set(KEY, JSON.stringify(kept)) : storage.remove(KEY)).catch(ignore);
});

async function bringBack() {
  const kept = await storage.get(KEY);
  if (!kept) return;
  // Account and bag must both be known before the comparison below, or a gift that fits could look
  // like a stranger's.
  await Promise.all([sessionOwner(), useBag.getState().hydrate()]);
  const { owner, communityId, gift } = JSON.parse(kept) as KeptGift;
  const isTheirs = owner === accountNow() && communityId === bagNow();
  // A gift entered during the wait wins. Setting null has an effect, too: the listener above then
  // removes the stored entry.
  if (!useParcelGift.getState().gift) useParcelGift.setState({ gift: isTheirs ? gift : null });
}
void bringBack().catch(ignore);

/**
 * An optional plus, a digit, then at least seven digits, spaces or hyphens: "1234 5678" passes,
 * "1234567" doesn't.
 */
export const phoneLooksRight = (phone: string) => /^\+?\d[\d -]{7,}$/.test(phone.trim());

/**
 * The note and the two switches are not looked at, as a gift can go without them.
 */
export const parcelGiftReady = ({ name, phone, line1, city, state, pincode }: ParcelGift) =>
  [name, city, state].every((text) => text.trim().length >= 2) &&
  line1.trim().length >= 3 &&
  phoneLooksRight(phone) &&
  /^\d{6}$/.test(pincode.trim());
