import { create } from 'zustand';

import { dropSteps } from '@/core/cache/dropAccount';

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
useBag.subscribe((bag, before) => {
  const communityId = before.lines[0]?.communityId;
  if (communityId && communityId !== bag.lines[0]?.communityId) useParcelGift.getState().clear();
});

export const phoneLooksRight = (phone: string) => /^\+?\d[\d -]{7,}$/.test(phone.trim());

export const parcelGiftReady = ({ name, phone, line1, city, state, pincode }: ParcelGift) =>
  [name, city, state].every((text) => text.trim().length >= 2) &&
  line1.trim().length >= 3 &&
  phoneLooksRight(phone) &&
  /^\d{6}$/.test(pincode.trim());
