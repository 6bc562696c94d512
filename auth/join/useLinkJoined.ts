import { create } from 'zustand';

import type { InvitePreview } from '@/contract/join';

export type LinkedItem = NonNullable<InvitePreview['item']>;

const NOTHING = { name: null, item: null, communityId: null };

interface LinkJoined {
  /** Whom the person joined. */
  name: string | null;
  /** What the link was made for, told on the page of its community. */
  item: LinkedItem | null;
  communityId: string | null;
  show: (name: string) => void;
  showItem: (name: string, item: LinkedItem, communityId: string) => void;
  clear: () => void;
}

/** What to tell a person whom a link has just led into a community. */
export const useLinkJoined = create<LinkJoined>((set) => ({
  ...NOTHING,
  show: (name) => set({ ...NOTHING, name }),
  showItem: (name, item, communityId) => set({ name, item, communityId }),
  clear: () => set(NOTHING),
}));
