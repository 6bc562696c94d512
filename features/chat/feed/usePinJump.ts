import { create } from 'zustand';

interface PinJump {
  /** The message that a chat is asked to show. */
  ask: { groupId: string; messageId: string; at: number } | null;
  go: (groupId: string, messageId: string) => void;
  done: () => void;
}

/** Other screens ask a group's open chat to bring a message into view. */
export const usePinJump = create<PinJump>((set) => ({
  ask: null,
  go: (groupId, messageId) => set({ ask: { groupId, messageId, at: Date.now() } }),
  done: () => set({ ask: null }),
}));
