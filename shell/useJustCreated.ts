import { create } from 'zustand';

import { storage } from '@/device/storage/storage';

const KEY = 'zelmora.justCreated';
const CLOSED_KEY = 'zelmora.justCreated.done';

export interface JustCreated {
  id: string;
  name: string;
  handle: string;
}

interface JustCreatedStore {
  card: JustCreated | null;
  /** Home has not been shown with it yet. */
  isNew: boolean;
  load: () => Promise<void>;
  dismiss: (id: string) => Promise<void>;
}

async function read(key: string): Promise<unknown> {
  try {
    return JSON.parse((await storage.get(key)) ?? 'null');
  } catch {
    return null;
  }
}

async function closedIds(): Promise<unknown[]> {
  const stored = await read(CLOSED_KEY);
  return Array.isArray(stored) ? stored : [];
}

const isCard = (stored: unknown): stored is JustCreated =>
  stored instanceof Object &&
  ['id', 'name', 'handle'].every((field) => typeof Reflect.get(stored, field) === 'string');

/** The community that was last made on this phone, until its card on home is closed. */
export const useJustCreated = create<JustCreatedStore>((set, get) => ({
  card: null,
  isNew: false,
  load: async () => {
    const before = get();
    const [stored, closed] = await Promise.all([read(KEY), closedIds()]);
    // A card in memory, or one closed meanwhile, is newer than what was read.
    if (before.card || get() !== before) return;
    if (isCard(stored) && !closed.includes(stored.id)) set({ card: stored });
  },
  dismiss: async (id) => {
    if (get().card?.id === id) set({ card: null });
    try {
      const closed = await closedIds();
      if (!closed.includes(id)) await storage.set(CLOSED_KEY, JSON.stringify([...closed, id]));
      await storage.remove(KEY);
    } catch {
      // The card comes once more after a restart.
    }
  },
}));

export async function markJustCreated(id: string, name: string, handle: string) {
  const card = { id, name, handle };
  useJustCreated.setState({ card, isNew: true });
  await storage.set(KEY, JSON.stringify(card)).catch(() => undefined);
}
