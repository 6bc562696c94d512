import { create } from 'zustand';

/** A flow that is a page of its own on a phone and a window over the screen below where there is room. */
export type OverlayContent =
  | { kind: 'join'; code: string; group?: string }
  | { kind: 'payment-failed'; subscriptionId: string };

/** The page that each overlay stands in for. */
export const OVERLAY_ROUTES = {
  join: '/join/',
  'payment-failed': '/growth/payment-failed',
} as const satisfies Record<OverlayContent['kind'], string>;

interface Overlay {
  content: OverlayContent | null;
  /** The path of the screen below, once it has shown. */
  over: string | null;
  settledAt: number;
  open: (content: OverlayContent) => void;
  settle: (path: string) => void;
  close: () => void;
}

const CLOSED = { content: null, over: null, settledAt: 0 };

export const useOverlay = create<Overlay>((set) => ({
  ...CLOSED,
  open: (content) => set({ ...CLOSED, content }),
  settle: (over) => set({ over, settledAt: Date.now() }),
  close: () => set(CLOSED),
}));

const ARRIVAL_MS = 1500;

/** The navigation that follows the opening is still landing. */
export const stillArriving = (settledAt: number) => Date.now() - settledAt < ARRIVAL_MS;

/** Notes which screen the overlay stands over, and closes it when the person moves on. */
export function followPath(path: string, { content, over, settledAt, settle, close }: Overlay) {
  if (!content || path.startsWith(OVERLAY_ROUTES[content.kind]) || path === over) return;
  if (over === null || stillArriving(settledAt)) settle(path);
  else close();
}
