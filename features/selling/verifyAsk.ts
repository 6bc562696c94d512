import { create } from 'zustand';

interface VerifyAsk {
  open: boolean;
  /** The paid item was kept as a draft. */
  saved: boolean;
  /** It goes on sale at its price once the creator is verified. */
  priceKept: boolean;
  close: () => void;
}

export const useVerifyAsk = create<VerifyAsk>((set) => ({
  open: false,
  saved: false,
  priceKept: false,
  close: () => set({ open: false }),
}));

/** Asks a creator to prove who they are before something of theirs can be sold. */
export const askToVerify = ({ saved = false, priceKept = false } = {}) =>
  useVerifyAsk.setState({ open: true, saved, priceKept });
